namespace Engine;

/// <summary>
/// A label with rich text: nested &lt;color=…&gt; and &lt;size=…&gt;. Its mesh has one quad a character, empty ones for tags,
/// spaces and line breaks included.
/// </summary>
public class Text : Widget, ILayoutSize
{
    [TemplateName("text")] public virtual string Value { get; set; } = "";
    public Font? Font { get; set; }
    public int Size { get; set; } = 30;
    public FontStyle Style { get; set; }
    public Align Align { get; set; } = Align.Left;

    /// <summary>Distance of the baselines in sizes.</summary>
    public float LineHeight { get; set; } = 1.4f;
    public bool Wraps { get; set; } = true;
    public bool Rich { get; set; } = true;

    /// <summary>What does not fit ends with "…"; off, it runs over.</summary>
    public bool CutsOff { get; set; }

    /// <summary>Shrinks down to this size to fit; 0 keeps the size.</summary>
    public int SmallestSize { get; set; }

    public float MinWidth => 0;
    public float MinHeight => 0;

    /// <summary>Right as soon as the text is set.</summary>
    public float PreferredWidth => throw new NotImplementedException();
    public float PreferredHeight => throw new NotImplementedException();
    public float FlexibleWidth => -1;
    public float FlexibleHeight => -1;
    public float HeightFor(float width) => throw new NotImplementedException();

    protected internal override void Fill(WidgetMesh mesh) => throw new NotImplementedException();
}
