namespace Game;

/// <summary>A mark on the ground by which the player aims a hero's skill.</summary>
public abstract class RuneBase : Component
{
    public Hero? hero;
    public bool canUseSkill;
    public Vector3 targetPoint;

    /// <summary>The pointer has left the skill's button.</summary>
    public bool Out;

    public virtual void Show(SkillRuneInfo runeInfo, bool isAssistHero, bool isLeft, float size, Hero hero) => throw new NotImplementedException();
    public virtual void Hide() => throw new NotImplementedException();
    public bool ReleaseSkill(int skillIndex) => throw new NotImplementedException();
    public void OnRuneIn() => throw new NotImplementedException();
    public void OnRuneOut() => throw new NotImplementedException();
}
