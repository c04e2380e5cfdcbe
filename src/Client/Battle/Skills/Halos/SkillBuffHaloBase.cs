namespace Game;

public class SkillBuffHaloBase : SkillBaseAssist
{
    public bool ExceptSelf;
    public int IconId;

    protected override void OnCreated() => throw new NotImplementedException();
    public void OnHaloSpawned() => throw new NotImplementedException();
    public void OnHaloDespawn() => throw new NotImplementedException();
    public virtual void Affect(CharacterCom c) { }
}
