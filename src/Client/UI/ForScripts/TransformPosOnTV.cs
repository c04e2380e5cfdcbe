namespace GameUI;

/// <summary>Gives its object another place and size on television. Templates can say the same with <c>area.tv</c>; this one keeps some of the objects below where they are.</summary>
public class TransformPosOnTV : Component
{
    public Vector2 pos;

    /// <summary>Added to the size.</summary>
    public Vector2 sizeOffset;
    public Place[] IgnoreObjects = [];

    protected override void OnCreated()
    {
        if (App.Television)
            DisableTVMode();
    }

    public void DisableTVMode()
    {
        var kept = Array.ConvertAll(IgnoreObjects, place => place.Position);
        var rect = Object.Rect!;
        rect.AnchoredPosition = pos;
        rect.SizeOffset += sizeOffset;
        for (var i = 0; i < kept.Length; i++)
            IgnoreObjects[i].Position = kept[i];
    }
}
