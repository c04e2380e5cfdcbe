using GameClient;
using GameUI;
using ZorvPlugin.Focus;

namespace Tour;

/// <summary>The main city by day and by night, its drawer and its edges.</summary>
sealed class City : IFeature
{
    public void Walk(Guide guide)
    {
        var city = BackGroundMovement.instance!;
        guide.Picture("City", seconds: App.Television ? 6 : 1); // The remote control's keys are explained late.
        guide.Expect(() => Scenes.Find<DrawerRedPoint>()!.dot.Active);
        guide.Tap("更多");
        guide.Picture("More");
        guide.TapAt(.2f, .3f);
        guide.ExpectNoText("兑换码");

        if (App.Television)
            EnterHouseByKey(guide);

        guide.Drag("历练坛", App.Width / 2f, 0);
        guide.Expect(() => city.Position < .5f);
        guide.Picture("West");

        guide.SkipHours(12);
        guide.BackToCity(); // The night's fights have brought a level.
        guide.ExpectEqual(22, Client.System.NowTime.Hour);
        guide.Screen("EastAtNight", () => city.SetPosition(1, instant: true));

        guide.Back();
        guide.ExpectMessage("是否确认退出游戏？");
        guide.Tap("取消");

        guide.SignIn("new");
        guide.Picture("NewPlayer");
        guide.Tap("即将开启");
        guide.ExpectMessage("开启");
        TapLockedEntries(guide);
    }

    static void EnterHouseByKey(Guide guide)
    {
        guide.BackToCity();
        FocusManager.Ins.Focus(BackGroundMovement.instance!.MenuLists.First(house => house.Object.Name == "Arena").Object.Get<Focus3DItem>());
        guide.Seconds(1);
        guide.Press(Key.Return);
        guide.Expect<ArenaBoard>();
        guide.Back();
    }

    /// <summary>Each locked entry of the drawer says when it opens, and opens nothing.</summary>
    static void TapLockedEntries(Guide guide)
    {
        guide.Tap("更多");
        foreach (var entry in guide.Find("panel").GetAllBelow<FunctionName>())
        {
            if (entry.GetSystemFunc() is not { Unlocked: false } locked || !entry.Object.GetBelow<Button>())
                continue;
            guide.Tap(locked.DisplayName);
            guide.ExpectMessage(locked.Description);
            guide.Expect(UI.Dialog.DialogStack.Count == 1);
        }
    }
}
