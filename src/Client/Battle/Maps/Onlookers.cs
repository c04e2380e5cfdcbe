namespace Game;

/// <summary>Lets those who sit beside the court cheer at great skills and when somebody falls.</summary>
public class Onlookers : Component
{
    /// <summary>Seconds in which they jump up, and in which they calm down.</summary>
    const float Rising = .3f, Calming = 3;

    Scenery scenery = null!;
    double thrilled = double.NegativeInfinity;

    protected override void OnLateFrame()
    {
        if (!scenery)
            scenery = Object.GetBelow<Scenery>()!;
        if (HighLightCamera.ins && HighLightCamera.ins.highLighting || CharacterManager.Ins.Slain)
            thrilled = Time.Now;
        var rises = Time.Now < thrilled + Rising;
        scenery.Cheer = Maths.MoveTowards(scenery.Cheer, rises ? 1 : 0, Time.Delta / (rises ? Rising : Calming));
    }
}
