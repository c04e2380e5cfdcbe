namespace Game;

/// <summary>Applies a material from the skill's template to the user.</summary>
public abstract class SkillChangeMaterial : SkillChangeLook
{
    /// <summary>When set, the look lasts as long as the clip of the user's skill <see cref="SkillIndex"/>.</summary>
    public bool IsWithAnimator;
    public int SkillIndex;

    protected override float Seconds => IsWithAnimator ? user.characterSkill.skillSlots[SkillIndex].animation!.Length : base.Seconds;
}
