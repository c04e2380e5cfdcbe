/*
 * Pairs a sprite with the name under which AtlasData finds it.
 */
namespace ZorvPlugin.UI;

public struct SpriteInfo(string name, Sprite sprite)
{
    public string spriteName = name;
    public Sprite sprite = sprite;
}
