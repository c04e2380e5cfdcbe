/*
 * Goes through sorting, dismantling and summoning, with the heroes owned as the state that links
 * the steps. DismantleFromTheList gives up the first woodcutter and must spare the second one and
 * Granny; DismantleByGrade then gives up the second woodcutter and spares Granny again. Summon and
 * DrawToSummon add heroes, by button and by gesture. Owns looks the result up in the client's
 * data, and Cell finds a hero's tile by id.
 */
using GameClient;
using GameUI;

namespace Tour;

/// <summary>The hero list, dismantling, the field guide and the presentation of a new hero.</summary>
sealed class HeroList : IFeature
{
    /// <summary>
    /// Fox is a kind of four digits, as the field guide uses them; the others are full ids of
    /// seven.
    /// </summary>
    const int Lead = 8001001, Woodcutter = 8016001, OtherWoodcutter = 8016002, Granny = 8039001, Fox = 8015;

    public void Walk(Guide guide)
    {
        guide.Tap("hero");
        guide.Expect<HeroListBoard>();
        guide.Picture("Grid");
        SortAndSwitch(guide);
        DismantleFromTheList(guide);
        Summon(guide);
        DismantleByGrade(guide);
        DrawToSummon(guide);
    }

    static HeroListItem Cell(Guide guide, int hero) => guide.Cell<HeroListItem>(cell => cell.data.ID == hero);

    static void SortAndSwitch(Guide guide)
    {
        guide.Tap("sort");
        guide.Picture("Sorting");
        guide.Tap("性别");
        guide.Expect(HeroListBoard.ShowHeroDataList[0].IsGirl);
        guide.Tap("sort");
        guide.Tap("默认");
        guide.Tap("view");
        guide.Picture("Rows");
        // The second tap brings the grid back for the steps that follow.
        guide.Tap("view");
        guide.Visit<CommonRuleDialog>("rules");
        guide.Tap("grade1");
        guide.ExpectText("还没有这个品质的英雄");
        // Takes the filter off again, since this grade has no heroes to show.
        guide.Tap("grade1");
    }

    static void DismantleFromTheList(Guide guide)
    {
        guide.Tap("英雄分解");
        guide.Tap("goBtnDefuse");
        guide.ExpectMessage("请先选择要分解的英雄！");
        guide.Tap(Cell(guide, Lead));
        guide.ExpectMessage("初始英雄无法分解");

        // A hero that was unticked by hand stays unticked when a new level or a new day fills the list again.
        guide.Tap("grade2");
        // The grade has ticked all its heroes, so these two taps untick Granny and the second
        // woodcutter.
        guide.Tap(Cell(guide, Granny));
        guide.Tap(Cell(guide, OtherWoodcutter));
        // Has the list filled again by hand, without waiting for a level or a day.
        UI.Dialog.Refresh();
        guide.Picture("Dismantling");
        // After the refusal the hero must still be there and still be ticked, because the next tap
        // dismantles without a new choice.
        guide.RefuseNext("Hero.Defuse");
        guide.Tap("goBtnDefuse");
        guide.Expect(Owns(Woodcutter));
        guide.Tap("goBtnDefuse");
        guide.Expect<GetItemDialog>();
        guide.Expect(!Owns(Woodcutter) && Owns(Granny) && Owns(OtherWoodcutter));
        guide.Back();
        guide.Tap("grade2");
    }

    static void Summon(Guide guide)
    {
        guide.Tap("英雄图鉴");
        var board = guide.Expect<HeroFieldGuideBoard>();
        guide.Picture("FieldGuide");
        guide.Tap($"{Fox}");
        // No summons is offered for this kind, while the newcomer below can be called.
        guide.Expect(!board.btnCall.Active);
        guide.Tap("详情");
        var details = guide.Expect<HeroGuideDetailsDialog>();
        guide.Picture("Preview");
        guide.Visit<SkillTipDialog>(details.Skills[0]);
        guide.Back();

        const int newcomer = 8042;
        guide.Tap($"{newcomer}");
        guide.Tap("召唤");
        guide.Expect<GetHeroBoard>();
        guide.Seconds(2);
        guide.Picture("NewHero");
        guide.Expect(Client.Hero.IsShowNewHero(newcomer));

        // Shows the board directly for a hero that turns into soul stones. The 50 passed here is
        // the number in the text expected below.
        GetHeroBoard.Show(Client.Hero.GetBaseData(Fox)!, new(Client.Hero.GetBaseData(Fox)!.SoulStone!, 50));
        guide.Tap("确定");
        guide.TapAt(.5f, .5f);
        guide.ExpectText("转化为50个精魄");
        guide.Picture("Converted");
        guide.Tap("确定");
        guide.Expect<HeroFieldGuideBoard>();
    }

    static void DismantleByGrade(Guide guide)
    {
        const int strong = 8010001;
        guide.Tap("分解英雄");
        guide.Tap("dismantle");
        guide.ExpectMessage("未选择英雄");
        guide.Tap("grade2");
        guide.Tap(guide.Cell<HeroDefuseItem>(cell => cell.info.Data.ID == Granny));
        // Unlike the tap on Granny, this one adds a hero to the choice. Its high grade is what
        // brings up the warning.
        guide.Tap(guide.Cell<HeroDefuseItem>(cell => cell.info.Data.ID == strong));
        guide.Picture("ByGrade");
        guide.Tap("dismantle");
        guide.ExpectMessage("包含高品质英雄");
        guide.Tap("butOK");
        guide.Expect<GetItemDialog>();
        guide.Expect(!Owns(OtherWoodcutter) && !Owns(strong) && Owns(Granny));
        guide.Back();
        guide.Tap("召唤英雄");
    }

    /// <summary>Only scripts open the gesture, and only while the pointer is held.</summary>
    static void DrawToSummon(Guide guide)
    {
        const int kind = 8038;
        // The pointer has to be down before the dialog opens, and it rests in a corner away from
        // the points.
        Input.Feed(new Vector2(10, 10), held: true);
        guide.Seconds(.1f);
        FieldCallDialog.Show(Client.Hero.GetHeroField(kind)!);
        guide.Seconds(1.5f);
        foreach (var point in guide.Expect<FieldCallDialog>().conPoint.Object.GetAllBelow<FieldCallPointItem>())
        {
            if (point.Object.Name == "Point5")
                guide.Picture("Gesture");
            // Moves the held pointer from point to point, turning each place in the world into one
            // on the screen. The pause gives the dialog time to notice each one.
            Input.Feed(UI.Ins.Camera.WorldToScreen(point.Place.Position), held: true);
            guide.Seconds(.1f);
        }
        // Letting go ends the gesture, and only then is the new hero expected.
        Input.Feed(new Vector2(10, 10), held: false);
        guide.Expect<GetHeroBoard>();
        guide.Tap("确定");
        guide.Expect(Client.Me.HasHeroInClass(kind));
    }

    static bool Owns(int hero) => Client.Me.GetMyHero(hero) != null;
}
