namespace Game;

/// <summary>A look of the skill's own, which can last as long as its user's movement.</summary>
public abstract class SkillChangeMaterial : SkillChangeLook
{
    /// <summary>As long as the clip of the user's skill <see cref="SkillIndex"/>.</summary>
    public bool IsWithAnimator;
    public int SkillIndex;

    protected override float Seconds => IsWithAnimator ? user.characterSkill.skillSlots[SkillIndex].animation!.Length : base.Seconds;
}
