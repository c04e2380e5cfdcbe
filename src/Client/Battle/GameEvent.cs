using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>
/// Tells everybody in a fight who comes, dies, prepares a skill or is hurt. Handlers are called at once, in the order in which
/// they were added; whoever outlives the fight takes his off again.
/// </summary>
public class GameEvent : Singleton<GameEvent>
{
    public delegate void OnCharacterHurt(CharacterCom murderer, CharacterCom suffer, float damage, bool critical, bool direct, Dictionary<string, object>? customArgs);

    [AllowNull] public Action<CharacterKind, CharacterCom> OnCharacterSpawn = delegate { };

    /// <summary>Who died, and who did it, if anybody.</summary>
    [AllowNull] public Action<CharacterKind, CharacterCom, CharacterCom?> OnCharacterDead = delegate { };
    [AllowNull] public Action<CharacterCom, SkillUseInfo, CharacterSkillSlot> OnSkillPrepare = delegate { };

    /// <summary>The damage is what was really taken.</summary>
    [AllowNull] public OnCharacterHurt onCharacterHurt = delegate { };
}
