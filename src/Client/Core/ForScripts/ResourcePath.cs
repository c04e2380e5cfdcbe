/*
 * Holds path prefixes as constants, each ending in a slash so that a name can be appended
 * directly. Code using them has the values compiled in and must be rebuilt after a change.
 */
namespace GameClient;

/// <summary>Where resources of each kind lie.</summary>
public sealed class ResourcePath : Component
{
    public const string RESOURCES = "Resources/";
    public const string HERO_FIELD = "UI_NotAtlas_Resources/Field/";
    public const string HERO_BG = "HeroBg/";
    public const string UPDATE = "update/";
    public const string UI_ITEM = "UI/Item/";
    public const string UI_MENU = "update/ngui/";
    public const string UI_HUD = "UI/HUD/";
    public const string UI_ATLAS = "update/atlas/";
    public const string AUDIO = "Audio/";
    public const string LUA = "Lua/";
    public const string GAME_HERO = "hero/";
    public const string GAME_NPC = "npc/";
    public const string GAME_SKILL = "skill/";
    public const string GAME_EFFECT = "effect/";
    /// <summary>
    /// Differs from AUDIO in case, so the two are separate folders wherever paths are
    /// case-sensitive.
    /// </summary>
    public const string GAME_AUDIO = "audio/";
}
