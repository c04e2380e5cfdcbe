/*
 * Style flags whose combinations, 0 to 3, index a Font's faces.
 */
namespace Engine;

[Flags]
public enum FontStyle
{
    Normal = 0,
    Bold = 1,
    Italic = 2,
}
