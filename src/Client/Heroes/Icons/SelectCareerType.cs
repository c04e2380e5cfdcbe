/*
 * Each career has its own bit, while All is 0 and has none.
 */
namespace GameUI;

public enum SelectCareerType
{
    All = 0,
    PAttack = 1,
    MAttack = 2,
    PArmor = 4,
}
