using System.Reflection;

namespace GameUI;

/// <summary>The screens that tables and the server name as the targets of go-to buttons.</summary>
public static class GoToTable
{
    /// <summary>Targets without arguments that are more than the Show of a screen.</summary>
    static readonly Dictionary<string, Action> Plain = new()
    {
        ["AdventurePlayBoard"] = ShowAdventure,
        ["FightPrepareBoard"] = ChangeTeamButton.Open,
        ["HomeBoard"] = HomeName.Open,
        ["HomeAdmireStarBoard"] = () => HomeBoard.ShowBuilding(Client.Home.GetAdmirStarFunc(), board => board.BtnAdmireStar()),
        ["HomeFateTreeBoard"] = () => HomeBoard.ShowBuilding(Client.Home.GetFateTreeFunc(), board => board.BtnFateTree()),
        ["HomePracticePondBoard"] = () => HomeBoard.ShowBuilding(Client.Home.GetPracticeFunc(), board => board.BtnPracticePond()),
        ["UseSpeedUpDialog"] = () => UseSpeedUpButton.Offer(Client.Campaign.GetNowHookCampaign()!),
    };

    /// <summary>
    /// Targets that are a page of the hero screen, with the condition under which a hero can grow there now. They show the first hero
    /// who can, or else the first of all.
    /// </summary>
    static readonly Dictionary<string, (int Page, Predicate<HeroInfo> CanGrow)> HeroPages = new()
    {
        ["HeroEquipment"] = (CharacterBoard.EquipmentPageIndex, hero => hero.CanWearBetter),
        ["HeroLevel"] = (CharacterBoard.EquipmentPageIndex, hero => hero.CanUsePotion),
        ["HeroMeridian"] = (CharacterBoard.MeridianPageIndex, hero => hero.MeridianNotifyMark),
        ["HeroRating"] = (CharacterBoard.RatingPageIndex, hero => hero.RatingNotifyMark),
        ["HeroSkills"] = (CharacterBoard.SkillPageIndex, hero => hero.Skills.Exists(skill => skill.CanGrow)),
        ["HeroStars"] = (CharacterBoard.EquipmentPageIndex, hero => hero is { CanFuse: true, GetFuseProgress: 1 }),
        ["HeroTalents"] = (CharacterBoard.TalentPageIndex, hero => hero.Talents.Exists(talent => talent.CanUpgrade)),
    };

    /// <summary>Targets with numbers as arguments. The condition is that of the task behind the button, or null.</summary>
    static readonly Dictionary<string, Action<int[], TaskChecker?>> WithArguments = new()
    {
        ["AdventureWorldBoard"] = (args, _) => ShowStage(args[0]),
        ["CharacterBoard"] = (args, _) => ShowHero(args),
        ["ChatBoard"] = (args, _) => ChatBoard.Show(args[0]),
        ["EquipBoard"] = (args, _) => EquipBoard.GoTo(args[0]),
        ["HeroListBoard"] = (args, _) => HeroListBoard.Show(args[0]),
        ["Pay"] = (args, checker) => Pay(args[0], checker),
        ["TaskDialog"] = (args, _) => TaskDialog.Show(args[0], isEnterFromAdv: false),
        ["StoreBoard"] = (args, _) => StoreBoard.Show(args[0], isAudio: false),
        ["ActivityBoard"] = (args, _) => ActivityBoard.Show((ActivityShowType)args[0]),
        ["ActivityNormalBoard"] = (args, _) => ActivityBoard.Show(Client.Activity[args[0]]),
    };

    /// <summary>Whether <see cref="Open"/> has a screen for this name with these arguments.</summary>
    internal static bool Knows(string viewName, string? viewArgs) =>
        string.IsNullOrEmpty(viewArgs) ? FindPlain(viewName) != null : WithArguments.ContainsKey(viewName);

    /// <summary>Returns the function that has this target as its own screen and is still locked, or null.</summary>
    internal static SystemFunc? LockOf(string viewName, string? viewArgs) =>
        Client.FuncMgr.All.FirstOrDefault(func => func.GotoViewName == viewName && func.GotoViewArgs == (viewArgs ?? "")) is { Unlocked: false } locked
            ? locked
            : null;

    /// <summary>Opens a target. With arguments, an unknown name does nothing.</summary>
    /// <param name="viewArgs">Numbers joined by "|", or empty.</param>
    /// <returns>False when there are no arguments and no screen has that name.</returns>
    public static bool Open(string viewName, string? viewArgs, TaskChecker? checker = null)
    {
        UI.Dialog.Leave();
        if (string.IsNullOrEmpty(viewArgs))
        {
            var show = FindPlain(viewName);
            show?.Invoke();
            return show != null;
        }
        var pieces = viewArgs.Split('|', StringSplitOptions.RemoveEmptyEntries);
        if (pieces.Length == 0)
            TextTip.Show("缺少跳转参数");
        else if (WithArguments.TryGetValue(viewName, out var open))
            open(Array.ConvertAll(pieces, piece => int.Parse(piece)), checker);
        return true;
    }

    internal static bool IsHeroPage(string viewName) => HeroPages.ContainsKey(viewName);

    /// <summary>Returns the first of the heroes who can grow now on the page that a target names, or null.</summary>
    internal static HeroInfo? FindGrowing(IEnumerable<HeroInfo?> heroes, string viewName) =>
        HeroPages.TryGetValue(viewName, out var growth) ? heroes.FirstOrDefault(hero => hero != null && growth.CanGrow(hero)) : null;

    /// <summary>Opens the page that a target names on this hero.</summary>
    internal static void OpenOn(HeroInfo hero, string viewName)
    {
        UI.Dialog.Leave();
        CharacterBoard.Show(hero, HeroPages[viewName].Page);
    }

    /// <summary>Without arguments, every screen that has a static Show without parameters is a target.</summary>
    static Action? FindPlain(string viewName)
    {
        var name = viewName.Trim();
        if (Plain.TryGetValue(name, out var open))
            return open;
        if (HeroPages.TryGetValue(name, out var growth))
            return () => CharacterBoard.Show(Client.Me.GetMyHeros().Find(growth.CanGrow), growth.Page);
        // The Show of an open menu may do nothing, and its dialogs would stay.
        if (UI.Dialog.GetBaseUI(UI.Dialog.CurrentMenu)?.GetType().Name == name)
            return UI.Dialog.CloseDialogs;
        // Names come from servers and scripts too. Other characters could name types of other assemblies.
        return name.All(char.IsAsciiLetterOrDigit)
            ? typeof(GoToTable).Assembly.GetType($"GameUI.{name}")?.GetMethod("Show", BindingFlags.Public | BindingFlags.Static, [])?.CreateDelegate<Action>()
            : null;
    }

    static void Pay(int price, TaskChecker? checker)
    {
        if (checker == null)
            UI.Interface.PayOrder(price);
        else if (checker is GrowthFundChecker fund)
            fund.Buy();
    }

    static void ShowAdventure()
    {
        if (UI.Dialog.CurrentMenu == AdventurePlayBoard.ThisInfo.Type)
            UI.Dialog.CloseDialogs();
        else
            AdventureName.Open();
    }

    static void ShowStage(int stageID)
    {
        if (Client.Campaign[stageID] is { Unlocked: true } stage)
            AdventureWorldBoard.Show(stage, isAudio: true);
        else
            TextTip.Show("章节未解锁");
    }

    static void ShowHero(int[] args)
    {
        if (args is not [var heroID, var page, ..] || Client.Me.GetMyHero(heroID) is not { } hero)
            return;
        if (FuncLock.Pass(page == CharacterBoard.TalentPageIndex ? Client.Hero.GetTalentFunc : null, isSilent: true))
            CharacterBoard.Show(hero, page);
    }
}
