namespace GameUI;

/// <summary>An artifact's values at one moment, as the result of a breach shows them.</summary>
public sealed class ArtifactPropInfo(ArtifactInfo artifact)
{
    public readonly int lv = artifact.Level;
    public readonly int hp = (int)artifact.Attr.Life;
    public readonly int at = (int)artifact.Attr.Attack;
    public readonly int mat = (int)artifact.Attr.Attack;
    public readonly int df = (int)artifact.Attr.Armor;
    public readonly int mdf = (int)artifact.Attr.Armor;
}
