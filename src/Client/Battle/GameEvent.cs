using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>
/// The events of a fight. Handlers run at once, in the order of subscription. A listener that outlives the fight must unsubscribe.
/// </summary>
public class GameEvent : Singleton<GameEvent>
{
    public delegate void OnCharacterHurt(CharacterCom murderer, CharacterCom suffer, float damage, bool critical, bool direct, Dictionary<string, object>? customArgs);

    [AllowNull] public Action<CharacterKind, CharacterCom> OnCharacterSpawn = delegate { };

    /// <summary>Receives the kind, the dead character and the killer, which may be null.</summary>
    [AllowNull] public Action<CharacterKind, CharacterCom, CharacterCom?> OnCharacterDead = delegate { };
    [AllowNull] public Action<CharacterCom, SkillUseInfo, CharacterSkillSlot> OnSkillPrepare = delegate { };

    /// <summary>Receives whose skill was broken off before he released it.</summary>
    internal Action<CharacterCom, CharacterSkillSlot> OnSkillBroken = delegate { };

    /// <summary>Receives who begins a swing at whom, its clip and the seconds until the blow falls.</summary>
    internal Action<CharacterCom, CharacterCom, AnimationClip, float> OnSwing = delegate { };

    /// <summary>Receives whose skill has reached which foe, whether it has wounded him or not.</summary>
    internal Action<CharacterCom, CharacterCom> OnReach = delegate { };

    /// <summary>Receives who has missed whom.</summary>
    internal Action<CharacterCom, CharacterCom> OnMiss = delegate { };

    /// <summary>Tells from which court and to which one the heroes set off.</summary>
    internal Action<Place, Place> OnMarch = delegate { };

    /// <summary>Tells that the next fight begins where one has ended.</summary>
    internal Action OnBegin = delegate { };

    /// <summary>Tells that the own team has fallen and rests until it comes back, while others fight on.</summary>
    internal Action OnRest = delegate { };

    /// <summary>Tells whether the player has won.</summary>
    internal Action<bool> OnEnd = delegate { };

    /// <summary>The reported damage is the life actually lost.</summary>
    [AllowNull] public OnCharacterHurt onCharacterHurt = delegate { };
}
