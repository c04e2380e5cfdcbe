namespace Game;

public class SkillFadeOut : SkillBaseAssist
{
    public bool despawnAfterFade;
    public float despawnDelay;
    public Component[] componentsToDisable = [];
    public Particles[] particleToDisEmit = [];
    public SceneObject[] objectToDisable = [];
    public Collider[] colliderToDisable = [];
    public SmokeTrail[] smokeToDIsEmit = [];

    protected override void OnCreated() => throw new NotImplementedException();
    public void FadeOut() => throw new NotImplementedException();
}
