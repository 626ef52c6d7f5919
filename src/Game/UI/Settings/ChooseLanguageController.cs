/*
 * Lists the supported languages and marks one of them. A tap on a line only moves the mark and
 * remembers the code; the OK button alone saves it through LanguageModel, so the close button
 * leaves the language as it was.
 */
using Engine.UI;
using Game.Config;

namespace Game.UI;

/// <summary>A list of the game's languages.</summary>
[WindowPath("Osk3UI/Setting/ChooseLanguage"), WindowPath("CardPassMapUI/TipPrefabs/ChooseLanguage")]
public sealed class ChooseLanguageController : UIWindow
{
    // Four and a half rows show that there are more.
    private const float RowHeight = 94;
    private const float MostHeight = 420;

    private string chosen = "";

    protected override void PrivateAwake()
    {
        BindClick("Root/Back/CloseButton", () => Close(), "sfx_ui_Common_Cancel");
        BindClick("Root/OKButton", OnClickOk);
    }

    protected override void OnOpenWindow(object[] objs)
    {
        chosen = LanguageModel.Instance.GetLocale();
        var codes = LocalizationManager.SupportedLocale;
        CommonUtils.FillList(GetItem("Root/List/Content"), codes.Count, (i, line) =>
        {
            // Choose compares this name with the code to find the line to mark.
            line.Name = codes[i];
            // Each supported code needs an entry in LanguageModel.Names, or this lookup throws.
            line.Find<Label>("Text")!.Text = LanguageModel.Names[codes[i]];
            line.GetOrAdd<Button>().OnClick(() => Choose(codes[i]));
        });
        var list = GetItem("Root/List");
        // Four rows give 4 * 94 - 10 = 366; five would give 460 and are cut to 420.
        list.Size = list.Size with { Y = Math.Min(codes.Count * RowHeight - 10, MostHeight) };
        Choose(chosen);
    }

    private void Choose(string code)
    {
        chosen = code;
        foreach (var line in GetItem("Root/List/Content").Children)
            line.Find("Mark")!.Active = line.Name == code;
    }

    private void OnClickOk()
    {
        LanguageModel.Instance.SetLocale(chosen);
        Close();
    }
}
