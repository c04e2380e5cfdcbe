namespace GameUI;

/// <summary>The coloured ground of a cell. It follows the grade that the cell's frame shows.</summary>
public sealed class GradeGround : Image
{
    Sprite? shown;

    public Image Frame { get; set; }

    protected override void OnLateFrame()
    {
        if (ReferenceEquals(Frame.Sprite, shown))
            return;
        shown = Frame.Sprite;
        var grade = shown ? shown.Name[^1] : '0';
        Sprite = Sprite.Find(grade is >= '1' and <= '6' ? $"grade-{grade}-back" : "cell-empty");
    }
}
