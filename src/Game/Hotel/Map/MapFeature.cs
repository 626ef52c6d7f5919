/*
 * Connects the hotel to the rest of the game and gives testers commands for it. Plug hands over
 * the level's scene, the check of the tables, a listener for bought nodes, the backdrop's theme, a
 * sample of the map window and the commands. The commands act on the running map and refuse with a
 * FormatException, whose text says what is wrong.
 */
using Game.Frame;
using Game.UI;
using static Game.Frame.DebugCfg;

namespace Game.Hotel;

/// <summary>The hotel's maps on the screen, and the way to them.</summary>
public sealed class MapFeature : Feature
{
    /// <summary>
    /// Read anew at each use, as the map changes with the level.
    /// </summary>
    private static HotelMapBaseController Map =>
        ClientMgr.Instance.MapBaseController ?? throw new FormatException("Start a hotel level first.");

    public override void Plug(Sockets game)
    {
        game.Scene<SceneFsmHotelGame>(SceneType.HotelGame);
        game.Check(MapFaults.Check);
        game.AtLaunch(static () =>
            EventDispatcher.Instance.AddEventListener<int, int>(EventEnum.ONBuyNodeSuccess, static (_, node) =>
                HotelMapModel.Instance.OnUnlockNode(node)
            )
        );
        // The event's map is asked for at each call, so a window follows the event that is current
        // when it is dressed.
        game.AtStart("windows in bloom", static () =>
            CommonUtils.DressBackdrop = static back => HotelUtils.SetUIBgTheme(back, ClientMgr.Instance.CurActivityMapType)
        );
        game.Sample(HotelMapBaseController.Path, static () =>
        {
            // The map is entered before its window is opened, the order that SceneFsmHotelGame
            // keeps too.
            ClientMgr.Instance.EnterMap(ClientMgr.FirstMapId, cache: false);
            UIManager
                .Instance.OpenMap<HotelMapBaseController>(HotelMapBaseController.Path, UIWindowType.Fixed)
                ?.InViewTween(null);
        });
        game.Commands("Hotel", static () =>
            [
                Closes("Start a hotel level\nid (the next one), boosters (none)", Start),
                Closes("Let the computer play the hotel\nquick, plain, clumsy or off (plain)", static (skill, _) =>
                    LetPlay(skill)
                ),
                Closes("Give the hotel's guests hats and masks", static (_, _) => DressUp()),
                Closes("Switch Valentine's Day in the hotel", static (_, _) => SwitchValentine()),
            ]
        );
    }

    private static void DressUp()
    {
        string[] all = [.. SpineController.AccessoryNames];
        // The accessories go round: with three of them, the guests 0 and 3 get the same one.
        foreach (var (index, guest) in Map.Floor.AllGuestsInMap.Index())
            guest.Accessory = all[index % all.Length];
    }

    private static void SwitchValentine()
    {
        var level = Map.Floor.LevelCollection;
        level.IsOnValentineActivity = !level.IsOnValentineActivity;
    }

    private static void LetPlay(string how)
    {
        // The map and the word are both settled before anything is changed, so a command that
        // fails leaves the guide and the bot as they were.
        var map = Map;
        var skill = how switch
        {
            "" or "plain" => BotSkill.Plain,
            "quick" => BotSkill.Quick,
            "clumsy" => BotSkill.Clumsy,
            "off" => null,
            _ => throw new FormatException($"The computer cannot play '{how}'."),
        };
        if (skill is not null)
            HotelGameGuideManager.Instance.SwitchOff();
        // Replaces a bot that is already there; "off" takes it away and does not touch the guide.
        map.Bot = skill is null ? null : new HotelBot(map.Floor, skill, Engine.Host.Random.Next());
    }

    private static void Start(string id, string boosters)
    {
        // The default is never below the first level, even if the player's latest level is still
        // 0.
        var levelId = Number(id, Math.Max(HotelConst.MinLevelId, HotelMapModel.Instance.LatestLevelId));
        // "3, 5" gives 3 and 5, as the empty piece between comma and space is dropped; an empty
        // text gives no boosters.
        List<int> taken =
        [
            .. boosters.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries).Select(static booster => Number(booster)),
        ];
        if (!HotelLevelStarter.Start(levelId, taken))
            throw new FormatException($"There is no hotel level {levelId}.");
    }
}
