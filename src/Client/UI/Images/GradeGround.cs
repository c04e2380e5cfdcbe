namespace GameUI;

/// <summary>The coloured ground of a cell. It follows the grade that the cell's frame shows.</summary>
public sealed class GradeGround : Image
{
    Sprite? shown;

    public Image Frame { get; set; }

    protected override void OnLateFrame() => Follow();

    /// <summary>A cell that appears after the late frame is drawn before its next one.</summary>
    protected override void Fill(WidgetMesh mesh)
    {
        Follow();
        base.Fill(mesh);
    }

    void Follow()
    {
        if (ReferenceEquals(Frame.Sprite, shown))
            return;
        shown = Frame.Sprite;
        var grade = GradeOf(Frame);
        Sprite = Sprite.Find(grade > 0 ? $"grade-{grade}-back" : "cell-empty");
    }

    /// <summary>The grade that a frame's sprite is made for, its last digit; 0 for an empty cell's.</summary>
    public static int GradeOf(Image frame) => frame.Sprite is var sprite && sprite && sprite.Name[^1] is >= '1' and <= '6' and var digit ? digit - '0' : 0;
}
