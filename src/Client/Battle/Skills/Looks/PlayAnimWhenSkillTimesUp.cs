namespace Game;

public class PlayAnimWhenSkillTimesUp : Component
{
    public Animator Animator;
    public string NextAnimName = "";
    public float SkillTime;
    public bool PlayInAdvance;

    protected override void OnCreated() => throw new NotImplementedException();
    public void SetFadeTime(float time) => throw new NotImplementedException();
}
