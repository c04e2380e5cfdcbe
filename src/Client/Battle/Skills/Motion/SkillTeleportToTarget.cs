namespace Game;

/// <summary>The user is there at once.</summary>
public class SkillTeleportToTarget : SkillGoToTarget
{
    /// <summary>How much of the user's reach lies between them.</summary>
    public float DistanceScale = 1;

    protected override void HandleOnSkillAffect(CharacterCom character)
    {
        user.transform.Position = SpotAt(character, user.characterAttack.attackRadius * DistanceScale);
        user.transform.LookAt(character.transform.Position);
    }
}
