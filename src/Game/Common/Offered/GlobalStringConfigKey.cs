/*
 * Holds the keys as compile-time constants, so a misspelt name fails to build instead of missing
 * its entry at run time. The value is what has to match the table; the constant's name matters
 * only to code. The two are equal except for bind_apple_reward, so a key can't be derived from its
 * name in general.
 */
namespace Game.Common;

/// <summary>Keys of the table of texts that hold for the whole game: paths, addresses, rewards.</summary>
public static class GlobalStringConfigKey
{
    public const string chapter_2d_img_path = "chapter_2d_img_path";
    public const string chapter_prefab_path = "chapter_prefab_path";
    public const string room_path = "room_path";
    public const string item_path = "item_path";
    public const string item_icon_path = "item_icon_path";
    /// <summary>
    /// The spelling "animatior" is part of the key itself, unlike in room_animator_path; correcting
    /// the value here alone would break the match with a table that spells it this way.
    /// </summary>
    public const string scene_animatior_path = "scene_animatior_path";
    public const string scene_gfx_path = "scene_gfx_path";
    public const string room_animator_path = "room_animator_path";
    public const string room_bgm_path = "room_bgm_path";
    public const string portrait_path = "portrait_path";
    public const string facebook_url_ios = "facebook_url_ios";
    public const string facebook_url = "facebook_url";
    public const string facebook_page_id = "facebook_page_id";
    public const string gpstore_url = "gpstore_url";
    public const string appstore_url = "appstore_url";
    public const string notification_time = "notification_time";
    public const string notification_days = "notification_days";
    public const string link_fb_reward = "link_fb_reward";

    /// <summary>The table says "link" here.</summary>
    public const string bind_apple_reward = "link_apple_reward";
    public const string clean_icon_path = "clean_icon_path";
    public const string room_rv_reward = "room_rv_reward";
}
