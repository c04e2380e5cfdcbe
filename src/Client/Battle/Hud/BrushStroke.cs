namespace Game;

/// <summary>Paints the image on its object under some words, from their start to their end, each time it is shown. The image is a filled one.</summary>
public class BrushStroke : Component
{
    public Text Words;

    /// <summary>How much longer than the words the stroke is.</summary>
    public float Beyond = 110;

    /// <summary>In real seconds, so that it is as quick in slow motion.</summary>
    public float Duration = .18f;

    Image image = null!;
    float clock;

    protected override void OnCreated() => image = Object.Get<Image>()!;

    protected override void OnEnabled() => image.FillAmount = clock = 0;

    protected override void OnFrame()
    {
        if (clock >= Duration)
            return;
        clock += Time.RealDelta;
        image.FillAmount = clock / Duration;
        image.Rect.Size = image.Rect.Size with { X = Words.PreferredWidth + Beyond };
    }
}
