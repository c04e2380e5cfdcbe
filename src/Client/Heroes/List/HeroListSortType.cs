/*
 * Lists the sort orders of the hero list, which HeroListBoard stores as numbers, so a changed
 * order of members would give stored choices another meaning.
 */
namespace GameUI;

public enum HeroListSortType
{
    Default,
    BalltePoint,
    Level,
    Career,
    Sexy,
}
