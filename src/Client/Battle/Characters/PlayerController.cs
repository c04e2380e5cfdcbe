namespace Game;

/// <summary>Turns taps on the field into orders for the heroes.</summary>
public class PlayerController : Singleton<PlayerController>
{
    public Camera? uiCamera;

    public void MoveToMousePointWithAttack() => throw new NotImplementedException();
    public bool IfTouchSkillCancel() => throw new NotImplementedException();
}
