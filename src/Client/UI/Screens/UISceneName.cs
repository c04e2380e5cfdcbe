/*
 * Names scenes by constants, plus a property that reads the clock on each call, so two reads can
 * differ.
 */
namespace GameUI;

public static class UISceneName
{
    public const string SCENE_MENU = "MenuScene";
    /// <summary>
    /// Hours 8 to 18 give this one: 18:59 is still day, 19:00 is night.
    /// </summary>
    public const string SCENE_MENU3D_DAY = "zhuchengDayTime";
    public const string SCENE_MENU3D_NIGHT = "zhuchengNight";
    public const string SCENE_EMPTY = "EmptyScene";
    public const string SCENE_CG = "CGScene";
    public const string SCENE_BOSSSHOW = "BossShow";
    public const string SCENE_CHOOSE_CHARACTER = "xuanren";

    /// <summary>The day or night scene, chosen by the local time.</summary>
    public static string SCENE_MENU3D => App.LocalNow.Hour is > 7 and < 19 ? SCENE_MENU3D_DAY : SCENE_MENU3D_NIGHT;
}
