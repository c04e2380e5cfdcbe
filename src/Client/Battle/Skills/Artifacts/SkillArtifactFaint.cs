/*
 * Compares the living on both sides at each affect and skips characters immune to control.
 */
namespace Game;

/// <summary>Makes characters faint while the user's side is outnumbered.</summary>
public class SkillArtifactFaint : SkillArtifactFaintBase
{
    public SkillArtifactFaint() => buffEffect = "faintEffect_yellow";

    protected override void HandleOnSkillAffect(CharacterCom character) => DamageObjectOnce(character);

    public virtual void DamageObjectOnce(CharacterCom character)
    {
        if (character.characterBuff.BuffImmunityControl.isAffect)
            return;
        // Equal numbers cause no faint. With 2 heroes against 3 opponents, only a user of Union_2
        // succeeds.
        if (user.characterState.union == CharacterUnion.Union_2 ? LivingHeroes < LivingOpponents : LivingOpponents < LivingHeroes)
            Faint(character);
    }
}
