/*
 * Opens shared dialogs directly with sample values instead of tapping through the game to them.
 * Each goes through guide.Screen, which takes a name, the action that opens it and, here, the one
 * that ends it. The functions and potions come from the signed-in player's client data.
 */
using GameClient;
using GameUI;

namespace Tour;

/// <summary>Walks the shared choice dialogs and the announcements of new functions.</summary>
sealed class Choices : IFeature
{
    public void Walk(Guide guide)
    {
        guide.Screen("Rules", () => CommonRuleDialog.Show(Client.FuncMgr.GetFunc("Arena")!), UI.Dialog.CloseUI);
        // Shows at most six potions with the amounts owned; Take accepts a shorter list as well.
        guide.Screen("Choose", () => CommonChooseDialog.Show([.. Client.Item.GetItems(ItemType.StaminaPotion).Take(6).Select(item => new ItemAmount(item, item.NowAmount))],
            null, "选择药水", "用哪一瓶？", true), UI.Dialog.CloseUI);
        guide.Screen("TextInput", () => TextInputDialog.Show("门前的桃花开了", null, "修改留言"), UI.Dialog.CloseUI);
        guide.Screen("AmountInput", () => CommonAmountInputDialog.Show(1, 99, null, 12), UI.Dialog.CloseUI);
        guide.Screen("QRCode", () => QRCodeDialog.Show("https://example.com/account"), UI.Dialog.CloseUI);
        guide.Screen("NewFunction", () =>
        {
            // The function must be in the list before Show is called. After the tap outside and a
            // second's pause, it must not be announced again.
            NewFuncTipDialog.ShowNewFuncList.Add(Client.FuncMgr.GetFunc("Maze")!);
            NewFuncTipDialog.Show();
        }, guide.TapOutside);
        guide.Seconds(1);
        guide.Expect(!guide.IsOpen<NewFuncTipDialog>(), "no second announcement after a tap beside the first");
        guide.Screen("NextFunction", () => NextSystemFuncTipDialog.Show(Client.FuncMgr.GetFunc("Home")!), UI.Dialog.CloseUI);
        // There is no dialog to close here, so the closing action just gives the animation three
        // seconds.
        guide.Screen("HouseArrives", () =>
        {
            BackGroundMovement.instance!.IsTweenPlayed = true;
            UnlockFuncAnimation.instance!.SetData("Maze");
        }, () => guide.Seconds(3), 1);
    }
}
