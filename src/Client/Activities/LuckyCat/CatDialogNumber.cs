namespace GameUI;

/// <summary>A digit of the lucky cat's number: it rolls, then stops with a flash.</summary>
public sealed class CatDialogNumber : Component
{
    const float FlashBefore = .1f, FlashAfter = .3f;

    public Text txtNum;

    /// <summary>The time at which the digit stops, measured by <see cref="LuckyCatBoard.time"/>.</summary>
    public float stoptime;
    public SceneObject EffPos;
    int ranNum;

    protected override void OnFrame()
    {
        var clock = LuckyCatBoard.time;
        ranNum = RandomStream.Looks.Range(1, 9);
        if (clock < stoptime)
            txtNum.Value = $"{ranNum}";
        if (clock > stoptime - FlashBefore && clock < stoptime)
            EffPos.Active = true;
        else if (clock > stoptime + FlashAfter)
            EffPos.Active = false;
    }
}
