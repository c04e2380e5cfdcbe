/*
 * Turns the user's attack to a living affected character and then, if the user has a threat table,
 * overwrites that character's entry there.
 */
namespace Game;

/// <summary>Makes the affected character the user's attack target and raises its threat.</summary>
public class SkillSetAttackTarget : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex AffectIndex;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character)
    {
        if (!IsAlive(character))
            return;
        var attack = user.characterAttack;
        attack.AttackTarget(character);
        if (attack.Hatred is not { } hatred)
            return;
        var most = hatred.GetMaxHatredCharacter();
        // With a highest threat of 200 the character gets 300; with no leader it gets 1.5.
        hatred.HatredDict[character.characterHealth] = 1.5f * (most ? hatred.HatredDict[most] : 1);
    }
}
