namespace Game;

/// <summary>Teleports the user to the affected character.</summary>
public class SkillTeleportToTarget : SkillGoToTarget
{
    /// <summary>The distance to the target as a factor of the user's attack range.</summary>
    public float DistanceScale = 1;

    protected override void HandleOnSkillAffect(CharacterCom character)
    {
        user.transform.Position = SpotAt(character, user.characterAttack.attackRadius * DistanceScale);
        user.transform.LookAt(character.transform.Position);
    }
}
