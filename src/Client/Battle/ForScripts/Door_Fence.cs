namespace Game;

/// <summary>A door that is lowered and raised along curves.</summary>
public class Door_Fence : Door
{
    /// <summary>The height above where the door stood when it began to move, over a time from 0 to 1.</summary>
    public Curve openYCurve = new(), closeYCurve = new();

    /// <summary>In seconds.</summary>
    public float time;

    Curve? current;
    float timer, originPosY;

    public override void Open(bool immediately)
    {
        base.Open(immediately);
        Play(openYCurve);
    }

    public override void Close()
    {
        base.Close();
        if (current is not null)
            Stand(1);
        Play(closeYCurve);
    }

    void Play(Curve curve) => (current, timer, originPosY) = (curve, 0, Place.Position.Y);

    protected override void OnFrame()
    {
        if (current is null)
            return;
        timer += Time.Delta;
        Stand(timer / time);
        if (timer >= time)
            current = null;
    }

    void Stand(float at)
    {
        var position = Place.Position;
        position.Y = originPosY + current!.At(at);
        Place.Position = position;
    }
}
