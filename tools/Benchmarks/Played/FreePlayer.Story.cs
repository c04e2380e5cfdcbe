/*
 * Turns the goal of each open story step into actions on the client's models. FollowStory repeats
 * WorkOn until the step is completed or nothing more can be done, then asks for the reward, and
 * Grow calls it again as long as something was claimed. WorkOn picks the action by the goal's
 * type, partly from the methods for fights and heroes. Each action must return false when it gets
 * no further, or Repeat ends the run with a failure.
 */
using GameClient;

namespace Benchmarks;

// What the story asks for besides bosses.
sealed partial class FreePlayer
{
    public static MainTaskData Step => Client.MainTask.CurTaskInfo!.CurTaskData;
    public static int FallenIsles => Client.Campaign.GetAllChapters(CampaignType.Normal).Count(isle => isle.LastCampaign!.IsKillBoss);
    public static bool HasEndedStory => Client.MainTask.CurTaskInfo!.State == TaskState.Rewarded;

    /// <summary>Works on the open steps and claims those that are done. Returns whether any was claimed.</summary>
    bool FollowStory()
    {
        var claimed = false;
        foreach (var task in Client.MainTask.NowTaskList())
        {
            // IsCompleted is read again before each round, so no work is done beyond the goal.
            Repeat(() => !task.IsCompleted && WorkOn(task.CurTaskData));
            // Asks for the reward even if the work stopped early; the answer tells whether it was
            // due. The operator does not short-circuit, so a claimed step does not keep later ones
            // from asking.
            claimed |= Take<List<RewardItemInfo>?>(task.GetReward);
        }
        return claimed;
    }

    /// <summary>Returns false when nothing more can be done now.</summary>
    bool WorkOn(MainTaskData step) => step.GoalType switch
    {
        "TaskTalk" => Talk(),
        "HeroUpgradeSkill" => RaiseSkill(),
        "AltarCall" => Client.Altar.GetAllAltars().Find(altar => altar.CanFreeCall) is { } altar && Take<RewardItemInfo?>(altar.FreeCall),
        "UseSpeedUp" => Ask(done => Client.Campaign.GetNowHookCampaign()!.SpeedUp(1, (success, _, _) => done(success))),
        "HeroRankUp" => Me.UnSortMyHeros.Exists(RaiseStars),
        "PlayTrial" => Client.Trial.GetAllChapters().Exists(ground => ground.TodayCanEnter && PlayTrial(ground)),
        "PlayArena" => PlayArena(),
        "IntensifyEquipSuccess" => Worn.MinBy(piece => piece.IntensifyLevel) is { } piece && Intensify(piece, keptStamina: 0),
        "IntensifyEquip" => Worn.MaxBy(piece => piece.IntensifyLevel) is { } piece && Intensify(piece, keptStamina: 0),
        "DefuseEquip" => Smelt(pieces: 1),
        "BuildEquip" => Forge(_ => true),
        "JoinGuild" => JoinGuild(),
        "MazeEnter" => EnterMaze(),
        "InlayEquip" => Inlay(),
        "PlayConquest" => PlayConquest(),
        "PlayImmortal" => Dispatch(),
        "TaskOperate" => OpenMeridian(),
        "AdmireStarLevel" => BuildHome(),
        "FinishRingTask" => RunRingTask(),
        "PlayMine" => PlayMine(),
        "ArtifactBreach" => BreachArtifact(),
        "UpgradeMantra" => StudyMantra(),
        _ => false,
    };

    /// <summary>
    /// Only sends the event and returns true each time, so the loop in FollowStory ends by the task
    /// being completed.
    /// </summary>
    static bool Talk()
    {
        Client.EventMgr.SendEvent(EventEnum.Task_Talk);
        return true;
    }

    bool JoinGuild()
    {
        List<GuildInfo>? guilds = null;
        // The result of Ask is dropped because the list arrives through the callback. Ask waits
        // for the answers, so guilds is filled before it is read, and it stays null if guilds are
        // not open yet.
        if (IsOpen("Guild"))
            Ask(_ => Client.Guild.FindGuildList((_, found) => guilds = found));
        return guilds?.Find(guild => guild.JoinPolicy == GuildJoinPolicy.EveryOne && guild.RequireLevel <= Me.Level) is { } open
            && Ask(done => open.RequestJoin(state => done(state == GuildOperationState.OK)));
    }

    bool Inlay()
    {
        if (!IsOpen("Equip.Inlay") || Client.Bag.GetItems(ItemType.EquipGemItem) is not [var gem, ..])
            return false;
        // Takes the worn piece with the lowest hero level; the team must wear at least one.
        var piece = Worn.MinBy(piece => piece.HeroLevel)!;
        // Works on the first socket only. If it is empty, it gets the gem, otherwise the awl with
        // the lowest ID is tried on it, and the next round can put the gem in.
        return piece.GetGems[0] == EquipInfo.EmptySocket
            ? Ask(done => piece.Inlay(0, gem.Data.ID, done))
            : Client.Bag.GetItems(ItemType.EquipTrepaItem).MinBy(stack => stack.Data.ID) is { } awl && Ask(done => piece.Trepan(0, awl.Data.ID, done));
    }

    /// <summary>
    /// Exists stops at the first errand that really starts, so one call sends out one hero, and
    /// none from the campaign team.
    /// </summary>
    bool Dispatch() => IsOpen("ImmortalTask") && Ask(Client.ImmortalTask.UpdateInfo) && Client.ImmortalTask.TaskInfoList.Exists(errand =>
        errand.GetAvailableHeros().Find(hero => !hero.IsInHook) is { } hero && Ask(done => errand.Start(TeamOf([hero]), done)));

    bool OpenMeridian()
    {
        // Reads the first hero before anything is checked, so the team must not be empty.
        var meridian = Team[0].Meridian!;
        // The simulated placing must succeed before the stones are really put in.
        if (!IsOpen("Hero.UpgradeMeridian") || !Ask(meridian.SimulatePutStone) || !Ask(meridian.PutStone))
            return false;
        if (meridian.NowUpgrade)
            Client.EventMgr.SendEvent(EventEnum.Task_MeridianUp);
        return true;
    }

    /// <summary>
    /// Takes one step per call: creates the home if there is no tower, finishes an upgrade whose
    /// time is over, or else starts the next one.
    /// </summary>
    bool BuildHome()
    {
        if (!IsOpen("Home.AdmireStar"))
            return false;
        if (Me.Home?.AdmireStar is not { } tower)
            return Ask(done => Client.Home.CreateHome("云边小筑", done));
        return tower.IsUpgradeOver ? Ask(tower.FinishUpgrade) : Ask(done => tower.Upgrade((_, success) => done(success)));
    }

    /// <summary>Takes an errand on which somebody only wants to talk, and waits for the way there.</summary>
    bool RunRingTask()
    {
        var rings = Client.RingTask;
        if (!IsOpen("RingTask") || !Ask(done => rings.RefreshInfo(false, done)))
            return false;
        // Without a fitting errand it pays with one of the day's refreshes and returns true, so
        // that the next round searches the new offers. The daily limit ends this.
        if (rings.CurTaskList!.Find(offer => offer?.TalkItems is not null) is not { } errand)
            return rings.TodayRefreshedTimes < rings.TodayCanRefreshTimes && Ask(done => rings.RefreshInfo(true, done));
        if (!Ask(done => rings.StartTask(errand.ID, done)))
            return false;
        // The order counts: the time of the way passes first, then the talk is reported, and only
        // then is the reward asked for.
        guide.Skip(TimeSpan.FromSeconds(errand.Time));
        Client.EventMgr.SendEvent(EventEnum.RingTask_Talk);
        return Take<List<RewardItemInfo>>(rings.CurTaskInfo!.GetReward);
    }

    bool BreachArtifact()
    {
        var owned = Client.Artifact.GetInfoSortByMat(true);
        if (!IsOpen("Artifact") || owned.Find(artifact => !artifact.Data.IsMat) is not { } artifact)
            return false;
        // An artifact with full experience needs a breach, here without materials; any other is
        // fed with all artifacts that are mere material.
        if (artifact.Level.IsMaxExp)
            return Take<bool>(done => artifact.Breach([], done));
        var meal = new ArtifactIntensifier(artifact);
        owned.FindAll(food => food.Data.IsMat).ForEach(food => meal.AddMat(food));
        return Ask(done => meal.Intensify(state => done(state == ArtifactIntensifyState.OK)));
    }

    bool StudyMantra()
    {
        var study = Team[0].Mantras.GetAt(0).Value.GetIntensifier();
        // Adds potions stack by stack, one at a time. Repeat leaves a stack when the need is met
        // or an addition is refused, and once the need is met the remaining stacks add nothing.
        foreach (var potion in Client.Bag.GetItems(ItemType.ExpPotion).Select(stack => new MantraIntensifierMat(study, stack)))
            Repeat(() => study.IsMatNotEnough && potion.Add() == MantraIntensifyState.OK);
        return IsOpen("Hero.Mantra") && Take<bool>(study.Intensify);
    }
}
