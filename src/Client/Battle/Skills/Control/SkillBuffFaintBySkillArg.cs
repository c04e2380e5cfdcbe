namespace Game;

public class SkillBuffFaintBySkillArg : SkillBuffFaint
{
    public SkillArg Arg;
    public float ValueToFaint;

    protected override void OnCreated() => throw new NotImplementedException();
}
