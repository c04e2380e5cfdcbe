namespace Game;

/// <summary>Lets those who sit beside the court cheer at great skills.</summary>
public class Onlookers : Component
{
    /// <summary>Seconds in which they jump up, and in which they calm down.</summary>
    const float Rising = .3f, Calming = 3;

    Scenery scenery = null!;

    protected override void OnLateFrame()
    {
        if (!scenery)
            scenery = Object.GetBelow<Scenery>()!;
        var thrills = HighLightCamera.ins && HighLightCamera.ins.highLighting;
        scenery.Cheer = Maths.MoveTowards(scenery.Cheer, thrills ? 1 : 0, Time.Delta / (thrills ? Rising : Calming));
    }
}
