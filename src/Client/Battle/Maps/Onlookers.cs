namespace Game;

/// <summary>
/// Lets those who sit beside the court cheer at great skills, when somebody falls and as long as the winners do. During the fight they sit in
/// the shade and step into the light only to cheer.
/// </summary>
public class Onlookers : Component
{
    /// <summary>Seconds in which they jump up, and in which they calm down.</summary>
    const float Rising = .3f, Calming = 3;

    /// <summary>Seconds in which the light leaves them and comes back, and how much of it those get who cheer during the fight.</summary>
    const float Dimming = .8f, LightOnCheer = .5f;

    /// <summary>How deep their shade is, from 0 to 1. Where few fight, nobody takes an onlooker for a fighter.</summary>
    public float Shade = 1;

    Scenery scenery = null!;
    double thrilled = double.NegativeInfinity;

    internal void Thrill() => thrilled = Time.Now;

    protected override void OnLateFrame()
    {
        if (!scenery)
            scenery = Object.GetBelow<Scenery>()!;
        if (FightShow.instance?.Caster || CharacterManager.Ins.Slain || GameManager.ins && GameManager.ins.IsEnding)
            Thrill();
        var rises = Time.Now < thrilled + Rising;
        scenery.Cheer = Maths.MoveTowards(scenery.Cheer, rises ? 1 : 0, Time.Delta / (rises ? Rising : Calming));
        var shade = !GameManager.ins || GameManager.ins.gameIsOver ? 0 : Shade * (1 - LightOnCheer * scenery.Cheer);
        scenery.Shade = Maths.MoveTowards(scenery.Shade, shade, Time.Delta / Dimming);
    }
}
