namespace Game;

/// <summary>Marks for a while whom all are to attack.</summary>
public class FocusFire : Singleton<FocusFire>
{
    public UIFollowTarget? UiFollowTarget;
    public float Time, ScaleFactor = 1;
    public bool SizeBaseOnTarget;

    public void Show(CharacterCom target) => throw new NotImplementedException();
    public void FindParent() => throw new NotImplementedException();
}
