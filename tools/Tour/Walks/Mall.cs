/*
 * Buys from the package shop in each way that it offers here and checks the price against the
 * balance. Walk starts from the picture at the top, then takes packages for nothing, for money and
 * for score, and ends at one that the player's VIP level does not allow. Buy makes the two presses
 * that all the shelf's packages share. The notice mark frames the walk: lit at the start, out at
 * the end and still out after a new login.
 */
using GameClient;
using GameUI;

namespace Tour;

/// <summary>Takes the free package, buys others for gems, money and score, and meets one that needs a higher VIP level.</summary>
sealed class Mall : IFeature
{
    public void Walk(Guide guide)
    {
        guide.Expect(() => Client.Mall.MallPackageNotifyMark.IsNotify);
        guide.Tap("更多");
        guide.Tap("礼包商城");
        var board = guide.Expect<MallPackageShopBoard>();
        guide.Expect(() => board.PicPage.rawPic.Object.Active);
        guide.Picture("Shelf");

        // Drags the picture to the left, so the tap that follows must open the package of the next
        // picture, known by its text.
        guide.Drag(board.PicPage, -300, 0);
        guide.Tap(board.PicPage);
        guide.ExpectText("炉子正热");
        guide.Picture("Package");
        // Read after the package is opened and before it is bought; the difference must be its
        // price of 240.
        var gems = Client.Me.Gem.Amount;
        guide.Tap("购买");
        guide.CloseRewards();
        guide.ExpectEqual(gems - 240, Client.Me.Gem.Amount);

        Buy(guide, "每日茶点");
        guide.CloseRewards();
        guide.ExpectText("明日可再次购买");

        // Payments with money count towards the VIP level, so this one must add 60 to PaidGem.
        var paid = Client.Me.VIPLevel.PaidGem;
        Buy(guide, "少侠启程礼");
        guide.Tap("付款");
        guide.CloseRewards();
        guide.ExpectEqual(paid + 60, Client.Me.VIPLevel.PaidGem);
        guide.Picture("Sold");

        // The last one of a package leaves the shelf, which stays where it was scrolled.
        for (var i = 0; i < 2; i++)
        {
            guide.Cell<MallPackageItem>(cell => cell.info?.Name == "积分换礼");
            Buy(guide, "群英荟萃礼");
            // Read when the package is chosen and before it is paid, to compare with the place
            // after the purchase. It must be above zero, or a shelf that jumps to its start would
            // go unnoticed.
            var place = board.loopList.BarValue;
            guide.Tap("付款");
            guide.CloseRewards();
            guide.Expect(place > 0);
            if (!Client.Config.IsTVMode) // There the focus scrolls the shelf.
                guide.Expect(() => board.loopList.BarValue == place);
        }
        // The package was bought twice in the loop, which must have used up its stock.
        guide.ExpectNoText("群英荟萃礼");

        var score = Client.Me.Score.Amount;
        Buy(guide, "积分换礼");
        guide.CloseRewards();
        guide.ExpectEqual(score - 10, Client.Me.Score.Amount);

        Buy(guide, "贵宾雅集");
        guide.Tap("查看特权");
        guide.ExpectText("VIP10特权");
        guide.BackToCity();
        guide.Expect(!Client.Mall.MallPackageNotifyMark);

        guide.SignInAgain();
        // Repeated after the login, so that the mark is also out when it is worked out from fresh
        // data.
        guide.Expect(!Client.Mall.MallPackageNotifyMark);
    }

    /// <summary>
    /// Finds the package by its name, passing over cells without info, and presses the buy button.
    /// What follows differs, so the caller handles the payment, the rewards or the refusal.
    /// </summary>
    static void Buy(Guide guide, string name)
    {
        guide.Tap(guide.Cell<MallPackageItem>(cell => cell.info?.Name == name));
        guide.Tap("购买");
    }
}
