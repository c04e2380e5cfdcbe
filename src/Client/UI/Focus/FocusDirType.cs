/*
 * Names four directions, numbered from 0 for Left to 3 for Down.
 */
namespace ZorvPlugin.Focus;

public enum FocusDirType
{
    Left,
    Right,
    Up,
    Down,
}
