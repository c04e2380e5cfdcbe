namespace Game;

/// <summary>Affects the first character that enters the trigger volume at one index and all later ones at another.</summary>
public class SkillAffectTriggerWithDivision : SkillAffectTriggerAlive
{
    public SkillAffectIndex AnotherAffectIndex;

    bool HasAffected;

    protected override void OnEnabled() => HasAffected = false;

    protected override void skillBase_doSkillTriggerEnemy(CharacterCom character)
    {
        if (!Object.ActiveInTree || !IsMeant(character))
            return;
        if (IsAlive(character))
        {
            skillBase.Affect(HasAffected ? AnotherAffectIndex : affectIndex, character);
            if (!HasAffected)
                ShowTouch(character);
            HasAffected = true;
        }
        if (despawnAfterAffect)
            skillBase.Despawn();
    }
}
