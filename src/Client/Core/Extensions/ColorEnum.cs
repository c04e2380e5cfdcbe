/*
 * Ten colour names; Gray is 3 and Grey is 5, so they compare unequal.
 */
namespace GameClient;

public enum ColorEnum
{
    Black,
    Blue,
    Cyan,
    Gray,
    Green,
    Grey,
    Magenta,
    Red,
    White,
    Yellow,
}
