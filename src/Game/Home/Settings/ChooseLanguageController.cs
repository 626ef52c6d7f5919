using Engine.UI;
using Game.Common;
using Game.Config;
using Game.Homecoming;
using Game.UI;

namespace Game.Home;

/// <summary>A list of the languages that the game speaks.</summary>
[WindowPath(Path), WindowPath("CardPassMapUI/TipPrefabs/ChooseLanguage")]
public sealed class ChooseLanguageController : UIWindow
{
    public const string Path = "Osk3UI/Setting/ChooseLanguage";

    private const string List = "ChooseLanguage/Scroll View";
    private const string Content = List + "/Viewport/Content";

    private const string ClickSound = "sfx_button_s";

    private const float RowHeight = 94;
    private const float BetweenRows = 10;

    // Half a row is cut off, to show that there are more.
    private const float MostHeight = 420;

    private string chosen = "";

    private static LanguageModel Model => LanguageModel.Instance;

    protected override string Body => "ChooseLanguage";

    protected override void PrivateAwake()
    {
        BindClick(
            "ChooseLanguage/Back/CloseButton",
            () =>
            {
                AudioManager.Instance.PlaySound("sfx_ui_Common_Cancel");
                Close();
            },
            ClickSound
        );
        BindClick("ChooseLanguage/OKtButton", OnClickOk);
    }

    protected override void OnOpenWindow(object[] objs)
    {
        var languages = Model.GetCfg().Values.Where(static each => each.IsEnabled).ToList();
        var saved = languages.Find(static each => each.LKey.Equals(Model.GetLocale(), StringComparison.OrdinalIgnoreCase));
        if (saved is null)
            Model.SetLocale(LanguageModel.Usual);
        CommonUtils.FillList(GetItem(Content), languages.Count, (i, line) =>
        {
            line.Name = languages[i].LKey;
            line.Find<Label>("Text")!.Text = languages[i].DisStr;
            BindClick(line.Name, () => Choose(languages[i].LKey), ClickSound, line.Parent);
        });
        var list = GetItem(List);
        list.Size = list.Size with { Y = Math.Min(languages.Count * RowHeight - BetweenRows, MostHeight) };
        Choose(saved?.LKey ?? LanguageModel.Usual);
        // The list scrolls to the chosen language, once its rows have their places.
        StartRoutine(
            CommonUtils.EndOfFrameWork(() => list.Get<ScrollView>()!.ShowNode(GetItem(Content + "/" + chosen), seconds: 0))
        );
    }

    private void Choose(string code)
    {
        chosen = code;
        foreach (var line in GetItem(Content).Children)
            line.Find("Image")!.Active = line.Name == code;
    }

    private void OnClickOk()
    {
        Close();
        if (!LocalizationManager.Instance.SetCurrentLocale(chosen))
            return;
        Model.SetLocale(chosen);
        // Windows that are kept in memory are not built again with the home screen.
        Label.TranslateAll();
        UIManager.Instance.CloseWindow(UINameConst.Settings);
        // Its copies are still in the old language.
        SimpleGameObjectPool.Instance.ClearAll();
        Whereabouts.Instance.BeforeEnterHome();
    }
}
