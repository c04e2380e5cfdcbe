namespace GameClient;

/// <summary>The icons by the numbers that tables use. A number without an icon gives <see cref="NullIcon"/>, never null.</summary>
public class ModIcon : ClientModule
{
    readonly Dictionary<int, SpriteData> spriteList = [];

    public readonly SpriteData NullIcon = new();

    public SpriteData this[int id] => spriteList.GetValueOrDefault(id, NullIcon);
    public SpriteData this[int? id] => id is { } known ? this[known] : NullIcon;

    public override void InitData(DbAccess db) => db.Read("Icon", spriteList, row => new(row));
}
