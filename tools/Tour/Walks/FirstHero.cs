/*
 * Signs in without entering the city, looks at the hero choice in its plain and its guided form,
 * and then names and picks a hero. One ChooseHeroBoard instance serves the whole walk, so the
 * steps depend on it staying open until the last confirmation.
 */
using GameClient;
using GameUI;

namespace Tour;

/// <summary>A new player meets the two leads and takes a name.</summary>
sealed class FirstHero : IFeature
{
    public string? Account => null;

    public void Walk(Guide guide)
    {
        guide.SignIn("阿晓", toCity: false);
        guide.SkipDays(1); // Nobody earns anything before the choice, or pages would be open that the first level locks.
        guide.SignInAgain(toCity: false);
        guide.SkipDays(1);
        guide.ExpectEqual(1, Client.Me.Level.Level);
        var board = guide.Expect<ChooseHeroBoard>();
        guide.Seconds(2);
        guide.Picture("Male");
        guide.Tap("other");
        guide.Until(() => !ChooseHeroCamera.instance!.IsShowAnim);
        guide.Picture("Female");

        board.SetData(isGuide: true);
        guide.Seconds(4);
        guide.Picture("Poem");
        guide.Until(() => board.GoThis.Active, seconds: 20);

        guide.Tap("female");
        guide.Tap("换一个");
        // Two spaces must count as no name, which the message asking for a nickname proves.
        guide.Type(board.InputField, "  ");
        guide.Tap("踏上旅程");
        guide.ExpectMessage("请输入昵称!");
        // The inner space has to vanish: the nickname is compared without it further down.
        guide.Type(board.InputField, "听 潮");
        guide.Press(Key.Return);
        guide.Picture("Named");
        // A refused choice must leave the board open, so the second tap can succeed.
        guide.RefuseNext("Hero.FirstUnlockHero");
        guide.Tap("踏上旅程");
        guide.Expect<ChooseHeroBoard>();
        guide.Tap("踏上旅程");
        guide.ExpectClosed<ChooseHeroBoard>();
        guide.Until(() => !LoadingBar.IsShowing);
        guide.ExpectEqual("听潮", Client.Me.Nickname);
        guide.Expect(Client.Me.GetMyHeros() is [{ IsInHook: true, Data.IsGirl: true }]);
        guide.SkipHours(1);
        guide.Expect(Client.Me.Gold.NowValue > 0 && Client.Me.Level.Level > 1);
    }
}
