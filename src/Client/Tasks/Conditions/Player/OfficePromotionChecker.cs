/*
 * Counts promotion events, whereas OfficeChecker reads the level held now from the same event.
 */
namespace GameClient;

public sealed class OfficePromotionChecker() : CountingChecker(EventEnum.Office_Promotion)
{
    protected override string RequiredFunc => "Official";
}
