namespace Game;

public class CharacterIdle : CharacterCom
{
    public AnimationClip? standClip, idleClip;
    public float offsetTime = 5;

    public void OnIdleEndManual() => throw new NotImplementedException();
    public void StopIdle() => throw new NotImplementedException();
}
