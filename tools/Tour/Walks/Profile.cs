/*
 * Redeems a gift code and then renames the player, each time going through the refusals before the
 * success. Walk returns to the city in between, because the first part ends with its reward still
 * open and the second starts from the city's head button.
 */
using GameClient;
using GameUI;

namespace Tour;

/// <summary>The player's profile, renaming, and gift codes.</summary>
sealed class Profile : IFeature
{
    public void Walk(Guide guide)
    {
        RedeemGiftCode(guide);
        guide.BackToCity();
        Rename(guide);
    }

    static void RedeemGiftCode(Guide guide)
    {
        guide.Tap("更多");
        guide.Tap("兑换码");
        guide.Expect<CDKeyInputDialog>();
        guide.Picture("GiftCode");
        guide.Tap("兑换");
        guide.ExpectMessage("请输入兑换码");

        guide.Type("inputField", "XIAOZHANG");
        guide.Tap("兑换");
        guide.ExpectMessage("兑换码不存在或已过期");

        var gems = Client.Me.Gem.Amount;
        guide.Type("inputField", "XIAOZHONG");
        // Only the next request is refused. The gems must stay as they were, and the second tap
        // succeeds with the code still in the field, since it is not typed again.
        guide.RefuseNext("System.UseRewardCode");
        guide.Tap("兑换");
        guide.ExpectEqual(gems, Client.Me.Gem.Amount);

        guide.Tap("兑换");
        guide.Expect<GetItemDialog>();
        guide.ExpectText("成功兑换");
        guide.Picture("GiftCodeReward");
        guide.ExpectEqual(gems + 200, Client.Me.Gem.Amount);
    }

    static void Rename(Guide guide)
    {
        // This other player holds the name that the first attempt below asks for, which is why it
        // is turned down.
        guide.Another("阿福");
        guide.Tap("head");
        guide.Expect<PlayerInfoDialog>();
        guide.Picture("Profile");
        guide.Tap("rename");
        var dialog = guide.Expect<ChangeNameDialog>();
        guide.Tap("换一个");
        guide.Expect(dialog.InputField.Value != "");
        guide.Picture("NewName");

        Enter("阿福");
        guide.ExpectMessage("该名字已被使用");
        Enter("听雨");
        guide.ExpectMessage("更改昵称成功");
        guide.ExpectClosed<ChangeNameDialog>();
        guide.ExpectText("听雨");
        guide.Back();
        guide.ExpectClosed<PlayerInfoDialog>();

        void Enter(string name)
        {
            guide.Type(dialog.InputField, name);
            guide.Tap("确定");
            // A notice may ask for confirmation after the tap; it is answered only if it is open.
            if (guide.IsOpen<NoticeTip>())
                guide.Tap("butOK");
        }
    }
}
