namespace Engine;

/// <summary>What a piece of a figure is made of, as shaders tell it apart. Metal and skin are known by how they shine and glow.</summary>
enum Stuff
{
    Plain,
    Hair,
    Cloth,
    Sleeve,
}
