/*
 * Walks through the avatar dialog, the options, the stamina dialogs and the reward of a new level.
 * Each step taps what is on screen and then checks the client's state or a message, so every
 * method relies on the screen its predecessor left. DressUp and Options both start from the dialog
 * behind "head"; Stamina starts from the city. LevelUp comes last because it signs in anew.
 */
using GameClient;
using GameUI;

namespace Tour;

/// <summary>Avatar, frame and title, the options, stamina, and the reward of a new level.</summary>
sealed class Settings : IFeature
{
    public void Walk(Guide guide)
    {
        guide.Tap("head");
        DressUp(guide);
        Options(guide);
        guide.BackToCity();
        Stamina(guide);
        LevelUp(guide);
    }

    /// <summary>Closes the dialog of a new level, if the experience just gained has brought one.</summary>
    internal static void TakeLevelReward(Guide guide)
    {
        // The test below looks just once, so the dialog is given 1.5 seconds to appear first.
        guide.Seconds(1.5f);
        if (guide.IsOpen<LevelUpDialog>())
            guide.Tap("收下");
    }

    static void DressUp(Guide guide)
    {
        guide.Tap("更换形象");
        guide.Tap(guide.Cell<HeadIconItem>(cell => cell.info.ID == 31805));
        guide.Picture("Avatars");
        // The first confirmation is refused and must leave the dialog open with the choice intact;
        // the second one then changes the avatar.
        guide.RefuseNext("Player.ChangeAvatar");
        guide.Tap("确定");
        guide.Expect<HeadIconDialog>();
        guide.Tap("确定");
        guide.Expect(() => Client.Me.AvatarID == 31805);

        guide.Tap("更换形象");
        guide.Tap("头像框");
        guide.Tap(guide.Cell<HeadFrameItem>(cell => cell.info.ID == 31904));
        guide.Picture("Frames");
        guide.Tap("确定");
        guide.Expect(() => Client.Me.FrameID == 31904);

        guide.Tap("更换形象");
        guide.Tap("称号");
        guide.Tap(guide.Cell<HeadTitleItem>(cell => cell.info.ID == 32001));
        guide.Tap("确定");
        // Title 32001 is not owned, so confirming it brings only a message, and the dialog stays
        // open for the next choice.
        guide.ExpectMessage("称号未获得");
        guide.Tap("不佩戴");
        guide.Tap(guide.Cell<HeadTitleItem>(cell => cell.info.ID == 32104));
        guide.Picture("Titles");
        guide.Tap("确定");
        guide.Expect(() => Client.Me.Title?.ID == 32104);
    }

    static void Options(Guide guide)
    {
        guide.Tap("options");
        guide.Tap("music");
        guide.Tap("九点提醒");
        guide.Tap("effects");
        // A plain condition is evaluated once, before the call, so both switches must already be
        // off here.
        guide.Expect(!AudioController.Instance.IsMusicOn && !Client.Notification.GetStatus(NotificationType.Nine_Clock));
        guide.ExpectEqual(1, Quality.Level);
        guide.Tap("effects");
        guide.Picture("Options");
        guide.Tap("effects");
        guide.Tap("联系客服");
        guide.Expect<FeedbackDialog>();
        guide.Picture("Feedback");
        guide.Tap("前往客服");
    }

    static void Stamina(Guide guide)
    {
        var before = Client.Me.Stamina.NowValue;
        guide.Tap("stamina");
        var chooser = guide.Expect<CommonChooseDialog>();
        guide.Tap(chooser.Item[0]);
        guide.Picture("Potions");
        guide.Tap("确定");
        // A lower bound lets points that come in meanwhile pass: starting from 40, both 100 and
        // 101 are fine.
        guide.Expect(() => Client.Me.Stamina.NowValue >= before + 60);
        guide.BackToCity();

        // Only scripts open this dialog.
        guide.Screen("HoldPotions", StaminaUpDialog.Show);
        var potions = guide.Expect<StaminaUpDialog>().useStaminaPotion;
        guide.WhileServerIsBusy(() => guide.Hold(potions[0], 4));
        // Goes through the whole row again, including the first potion, which was held before
        // while the server was busy.
        foreach (var potion in potions)
            guide.Hold(potion, 4);
        guide.Back();

        guide.Tap("stamina");
        guide.Expect<BuyStaminaDialog>();
        guide.Picture("BuyStamina");
        guide.Tap("购买");
        guide.ExpectMessage("购买成功");
    }

    static void LevelUp(Guide guide)
    {
        // Set before signing in, because the dialog is expected as a greeting right after it.
        guide.Change(world => world.FindPlayer(Client.Me.PlayerID)!.Notes["RewardedLevel"] = 54);
        guide.SignIn("grown", toCity: false);
        guide.ExpectGreeting<LevelUpDialog>();
        guide.ExpectText("封神台已解锁！");
        guide.Picture("LevelUp");
        guide.Tap("收下");
        guide.ExpectClosed<LevelUpDialog>();
    }
}
