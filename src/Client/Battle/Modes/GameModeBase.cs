using System.Collections;

namespace Game;

/// <summary>
/// The rules of one kind of fight. <see cref="GameManager"/> reports events to it, and each mode overrides those that it needs.
/// </summary>
public class GameModeBase
{
    /// <summary>The screen of the running fight, if there is one.</summary>
    public static IGameUI? gameUIInterface;

    public GameManager gameManager;
    public DamageStatis? DamageStatis;

    public static GameModeBase ChooseGameMode(GameManager gameManager, GameMode mode)
    {
        GameModeBase rules = mode switch
        {
            GameMode.Campaign => new GameModeCampaign(),
            GameMode.Arena or GameMode.Mine => new GameModeArena(),
            GameMode.Conquest => new GameModeConquest(),
            GameMode.Glory => new GameModeGlory(),
            GameMode.Trial => new GameModeTrial(),
            GameMode.WorldBoss => new GameModeFakeWorldBoss(),
            GameMode.Maze => new GameModeMaze(),
            _ => new GameModeTutorial(),
        };
        rules.gameManager = gameManager;
        return rules;
    }

    /// <summary>Whether the fight ends with its last blow, seen from near.</summary>
    protected virtual bool EndsGreatly => true;

    /// <summary>Whether the fight ends with those who fight now, so that a great demon who falls before his servants rises for the last blow.</summary>
    internal virtual bool IsLastWave => false;

    /// <summary>How great the bosses are shown who come now, from 0 for one who leads others of his size to 1.</summary>
    internal virtual float Greatness => 1;

    /// <summary>The direction in which the sides stand behind one another.</summary>
    internal virtual Vector3 Ahead => Vector3.Forward;

    /// <summary>The routine ends with the fight's scene.</summary>
    public Routine StartRoutine(IEnumerator steps) => gameManager.StartRoutine(steps);

    public virtual void OnWake() { }
    public virtual void OnModeStart() { }
    public virtual void OnGuiPass() { }
    public virtual void OnFrame() { }
    public virtual void OnTeardown() { }
    public virtual void OnLateFrame() { }
    public virtual void OnLoadFinish() { }
    public virtual void OnStartGame() { }
    public virtual void HoldGame() { }
    public virtual void ResumeHoldGame() { }
    public virtual void PauseGame() { }
    public virtual void ResumeGame() { }
    public virtual void OnCloseGame() { }

    public virtual void OnAutoFindPathChange(bool value)
    {
        foreach (var hero in Hero.HeroList)
            if (hero)
                hero.characterAi.AutoFindPath = value;
    }

    public virtual void OnAutoUseSkillChange(bool value)
    {
        foreach (var hero in Hero.HeroList)
            if (hero)
                hero.characterAi.AutoUseSkill = value;
    }

    /// <summary>Passes the skill of the player's artifact to the battle screen.</summary>
    public virtual void SpawnArtifactSkill()
    {
        var artifact = Client.Me.Artifact;
        gameUIInterface?.InitArtifactSkill(NewArtifactSkill(artifact, CharacterUnion.Union_2, CharacterManager.Ins.GetAliveAlly()), artifact);
    }

    public virtual void SpawnEnemyArtifactSkill()
    {
        var artifact = Client.Game.EnemyArtifact;
        CharacterCom? user = gameManager.GameMode == GameMode.Glory ? GloryEnemy.gloryEnmey[0] : ArenaEnemy.arenaEnemies[0];
        gameUIInterface?.InitEnemyArtifactSkill(NewArtifactSkill(artifact, CharacterUnion.Union_4, user), artifact);
    }

    /// <summary>Creates the artifact skill of one side, starting at half its cooldown.</summary>
    static CharacterSkillSlot? NewArtifactSkill(ArtifactInfo? artifact, CharacterUnion side, CharacterCom? user)
    {
        if (artifact?.MainSkill is not { } skill)
            return null;
        var template = GameObjectUtility.LoadSkillFromUpdate(skill.Data.Prefab);
        if (!template)
            return null;
        var slot = new CharacterSkillSlot();
        slot.InitData(skill, -1, null);
        slot.skillObject = template;
        slot.StartHalfCd();
        slot.skillInfo = new(slot.args, template.affectUnionType == AffectUnionType.Enemy ? ~side : side) { user = user };
        slot.isActive = true;
        return slot;
    }

    /// <summary>Casts the buffs that this mode gives to both sides.</summary>
    public virtual void SpawnRadicalBuff(GameMode mode)
    {
        if (!Client.Game.RadicalBuff.TryGetValue(mode, out var skills))
            return;
        foreach (var skill in skills)
        {
            var args = new float?[skill.GetEffectParamCount()];
            for (var i = 0; i < args.Length; i++)
                args[i] = skill.GetEffectParam(i);
            var template = GameObjectUtility.LoadSkillFromUpdate(skill.Data.Prefab);
            if (template)
                SkillBase.SpawnSkill(template, new(args, CharacterUnion.Union_6), false);
        }
    }

    /// <summary>
    /// Makes the last blow a moment: time nearly stops, the view closes in on the fallen, and the winners turn to him. Then it turns to them,
    /// and they rejoice. After a defeat the picture loses its colour. Nobody falls when a fight is given up, and nobody sees one that a screen
    /// covers.
    /// </summary>
    /// <param name="fallen">By default who was slain in this frame.</param>
    protected void PlayEnding(bool isWon, CharacterCom? fallen = null)
    {
        const float untilWinners = 2.4f, lastStrike = .8f, longer = .45f; // One sees him lie before they cheer.
        var isFelled = false;
        gameManager.HideNumbers();
        if (HighLightCamera.ins && HighLightCamera.ins.highLighting)
            HighLightCamera.ins.StopHighLight();
        if (!fallen)
            fallen = CharacterManager.Ins.Slain;
        foreach (var winner in Winners(isWon))
        {
            winner.characterHealth.isNeverHurt = true; // The fallen have left poison and arrows.
            winner.characterRenderer.Forget(); // The pain of the last blows would last as long as the slow time.
            winner.characterRenderer.LandBeforeJoy();
            if (fallen)
                winner.characterRenderer.TurnTo(fallen.characterRenderer.WayFrom(winner.characterRenderer));
        }
        var victor = fallen ? Victor(fallen, isWon) : null;
        if (fallen && gameManager.IsShow)
        {
            TimeScaleTween.StartAnimation(gameManager.timeScaleCurve, gameManager.timeScaleTime);
            FightFraming.CloseIn(fallen, untilWinners, keepsOthers: true);
            isFelled = EndsGreatly;
            if (isFelled)
                ShowLastStrike(fallen, isWon);
            else
                FOVTween.StartAnimation(gameManager.fovCurve, gameManager.fovTime); // Before the sun it would cut off those at the picture's edges.
            EffectVeil.StartAnimation(isFelled ? lastStrike : 0);
            if (AudioController.Instance is var audio && audio)
                audio.LowerBGM(.6f);
        }
        gameManager.CallLater(() => Rejoice(isWon, victor), gameManager.rejoicingDelay + (isFelled ? longer : 0));
        if (isWon)
            return;
        if (QarnLuminanceHolder.ins)
            QarnLuminanceHolder.ins.StartAnim(gameManager.failCurve, gameManager.failCurveTime, false);
        foreach (var hero in Party.Heroes(alive: false))
            hero.characterHealth.dropAfterDeath = false; // The victor would stand in an empty field until the result appears.
    }

    /// <summary>Who has struck the last blow. If he has fallen himself, it is whoever stands next to the beaten.</summary>
    static CharacterCom? Victor(CharacterCom fallen, bool isWon)
    {
        var slayer = CharacterManager.Ins.Slayer;
        return Winners(isWon).MinBy(winner => slayer && winner.c == slayer!.c ? -1 : winner.characterRenderer.WayFrom(fallen.characterRenderer).Length);
    }

    /// <summary>Shows who fells the last of the beaten side, alone with him.</summary>
    protected static void ShowLastStrike(CharacterCom fallen, bool isWon)
    {
        fallen.characterRenderer.FallLast();
        Pool.EndEffects(); // In the slow time they would stay before the two.
        if (Camera.Main is var camera && camera && Victor(fallen, isWon) is var victor && victor)
            LastBlow.Show(fallen.characterRenderer, victor!.characterRenderer, Winners(isWon), camera!);
        FightFraming.Cut();
    }

    /// <summary>Ends the grey that a defeat has left.</summary>
    protected static void GiveBackColour()
    {
        if (QarnLuminanceHolder.ins)
            QarnLuminanceHolder.ins.DisableEffect();
    }

    /// <summary>The picture cuts to the winners, who cheer to the viewer, first to whoever has decided the fight. Who still leaps onto the court lands first.</summary>
    void Rejoice(bool isWon, CharacterCom? victor)
    {
        if (gameManager.IsShow)
            comrades.AddRange(GatherWinners([.. Winners(isWon)], isWon));
        var winners = Winners(isWon).ToList();
        if (gameManager.IsShow)
            FightFraming.ShowWinners(winners, victor);
        foreach (var winner in winners)
        {
            ComeToRest(winner.characterState);
            winner.characterRenderer.EndStrike();
            winner.characterRenderer.TurnTo(Camera.Main is var camera && camera ? FightFraming.FromWinnersTo(camera) : winner.transform.Forward);
            (winner.characterRenderer.Turn, winner.characterRenderer.Growth) = (0, 1);
            if (winner.characterRenderer.EntersFor > 0)
                gameManager.CallLater(() => Cheer(winner), winner.characterRenderer.EntersFor);
            else
                Cheer(winner);
        }
        if (gameManager.IsShow && victor && Camera.Main is var viewer && viewer)
            Honour(victor!, FightFraming.FromWinnersTo(viewer));
    }

    /// <summary>Lets light fall on whoever has decided the fight, and petals in the colour of the place behind him and all who have won with him.</summary>
    static void Honour(CharacterCom victor, Vector3 toViewer)
    {
        var light = Pool.SpawnEffect(UResources.Load<SceneObject>("effect/triumph")!, victor.characterRenderer.Standing, Quaternion.Looking(toViewer with { Y = 0 }));
        light.Get<SkillFollowTargetMountPointPos>()!.Target = victor;
        if (Scenes.Find<Field>() is var land && land && light.GetAllBelow<Particles>().Find(static part => part.Object.Name == "petals") is var petals && petals)
            petals.StartColor = land.Petals;
    }

    /// <summary>Tells that the fight is decided. The whole team comes to those who have won for it.</summary>
    protected void TellEnd(bool isWon)
    {
        const float soon = .3f;
        gameManager.HideNumbers();
        GameEvent.Ins.OnEnd(isWon);
        var winners = Winners(isWon).ToList();
        foreach (var winner in winners)
            winner.characterHealth.isNeverHurt = true; // The fallen have left poison and arrows.
        gameManager.CallLater(() =>
        {
            foreach (var hero in TeamOf(isWon))
                if (winners is [var first, ..] && !winners.Exists(winner => winner.c.info == hero))
                    comrades.Add(Return(hero, isWon, first.transform.Position, first.transform.Forward));
        }, soon);
    }

    /// <summary>Who has come back for the picture of the winners.</summary>
    readonly List<CharacterCom> comrades = [];

    /// <summary>All who have fought for a side and belong in the picture when it wins. Demons stay where they have fallen.</summary>
    protected virtual IEnumerable<HeroInfo> TeamOf(bool isOurs) => isOurs ? Hero.HeroList.OfType<Hero>().Select(static hero => hero.info!) : [];

    /// <summary>To whom the others come.</summary>
    protected virtual Vector3 MiddleOf(IReadOnlyList<CharacterCom> winners)
    {
        var middle = Vector3.Zero;
        foreach (var winner in winners)
            middle += winner.characterRenderer.Standing / winners.Count;
        return middle;
    }

    /// <summary>The whole team stands round those who have won for it. For the fight, the fallen stay fallen.</summary>
    IEnumerable<CharacterCom> GatherWinners(IReadOnlyList<CharacterCom> winners, bool isOurs)
    {
        const float beside = 2, besideMany = 1.2f, depth = 3, joy = 1;
        var camera = Camera.Main;
        if (!camera || winners.Count == 0)
            yield break;
        foreach (var body in DeathAnimation.All.ToArray())
            if (body.Character is var fallen && fallen && fallen.characterRenderer.IsOurs == isOurs)
                fallen.Object.Active = false; // He would be seen twice.
        var (middle, right) = (MiddleOf(winners), camera.Place.Right);
        var ahead = Vector3.Cross(right, Vector3.Up);
        foreach (var (i, info) in TeamOf(isOurs).Where(info => !winners.Any(winner => winner.c.info == info)).Index())
        {
            // Who has won alone stays in their midst, because two come before and behind him. To others they come at both ends.
            var aside = ((winners.Count + 1) / 2f + i / 2) * (i % 2 == 0 ? -1 : 1);
            var place = winners.Count == 1 ? right * (aside * beside) + ahead * (i < 2 ? -depth : depth) : right * (aside * besideMany);
            var comrade = Return(info, isOurs, middle + place, -ahead);
            comrade.Feel("joy", joy);
            yield return comrade;
        }
    }

    /// <summary>Brings somebody onto the court who doesn't fight any more.</summary>
    protected static CharacterRenderer Return(HeroInfo info, bool isOurs, Vector3 at, Vector3 way)
    {
        var fighter = CharacterManager.Ins.InsCharacterFromPreload(info.Data.Data.Prefab, at, Quaternion.Looking(way)).Get<Character>()!;
        fighter.JoinFight(isOurs ? CharacterUnion.Union_2 : CharacterUnion.Union_4, new(fighter.characterAi));
        fighter.characterAi.Active = fighter.characterAttack.Active = false;
        fighter.characterHealth.isNeverHurt = true;
        fighter.characterControl.agent.Radius = 0; // He comes to be seen, and pushes nobody aside who fights on.
        fighter.characterRenderer.OnApplyHeroInfo(fighter.info = info, false);
        fighter.characterState.OnApplyHeroInfo(info, false); // What was cast before may still strike where he stands.
        CharacterManager.TryAddCharacter(fighter.characterState);
        return fighter.characterRenderer;
    }

    /// <summary>Lets those go who have come back for the picture, before the fight goes on.</summary>
    internal void DismissComrades()
    {
        Party.Destroy(comrades);
        comrades.Clear();
    }

    /// <summary>Whoever still runs, casts or reels would turn away again, and end his joy with that.</summary>
    internal static void ComeToRest(CharacterState state)
    {
        state.ProcessEvent(CharacterFSM.Event.Skill_end);
        state.ProcessEvent(CharacterFSM.Event.Enemy_miss);
        state.ProcessEvent(CharacterFSM.Event.Repel_over);
        state.ProcessEvent(CharacterFSM.Event.Stun_over);
        state.ProcessEvent(CharacterFSM.Event.Faint_over);
    }

    void Cheer(CharacterCom winner)
    {
        if (!winner)
            return;
        var animator = winner.characterState.animator;
        winner.characterState.ProcessEvent(CharacterFSM.Event.Skill_end); // Or the clip of a skill that he has just begun would return.
        if (animator.State != "triumph") // He may rejoice since the last blow.
            animator.Play("triumph", RandomStream.Looks.Value); // Side by side in step, they would seem drilled.
        // Time is still slow, but not their joy.
        animator.GameTime = false;
        gameManager.CallLater(() => animator.GameTime = true, gameManager.delayTime - gameManager.rejoicingDelay);
    }

    /// <summary>Those of the winning side who live, be they heroes or demons.</summary>
    private protected static IEnumerable<CharacterCom> Winners(bool isWon) => CharacterManager.allCharacters.Values.SelectMany(side => side).Where(fighter =>
        fighter && fighter.Object.Active && fighter.characterHealth.isAlive && fighter.Object.Tag == LayerManager.ins.playerTag == isWon);

    /// <param name="c">The fighter whose death decided the fight, or null.</param>
    public virtual void GameWin(CharacterCom? c) { }
    public virtual void GameFail() { }
    public virtual void GameTimeUp() { }
    public virtual void GameWinDelay() { }
    public virtual void GameFailDelay() { }
    public virtual void GameTimeUpDelay() { }

    /// <summary>Whether the mode itself says when the winners have been seen.</summary>
    internal virtual bool LeavesWinnersItself => false;

    /// <summary>Whether nothing shakes or slows the picture.</summary>
    public virtual bool IsQuiet => false;

    /// <summary>Whether the caster of a great skill may have the stage.</summary>
    internal virtual bool HasStage => true;

    /// <summary>Whether this skill brings its caster onto the stage.</summary>
    internal virtual bool IsGreatMoment(CharacterSkillSlot skill) => skill.IsStrongest;

    /// <summary>Game seconds from one great skill on the stage to the next. All heroes have theirs ready at the same moment.</summary>
    internal virtual float StageRest => 3;

    /// <summary>How many others have the stage before the same hero gets it again, unless they let it go by for long.</summary>
    internal virtual int StageTurns => 0;

    /// <summary>The least game seconds for which he keeps it, also when his cast is over.</summary>
    internal virtual float StageTime => 2.2f;

    /// <summary>How dark the scene becomes round him, where 1 is the usual dark.</summary>
    internal virtual float StageDark => 1;

    /// <summary>A factor for all cool-downs.</summary>
    public virtual float SkillCdReduce => 1;
    public virtual void OnEnterGameSight() { }

    /// <param name="ID">The hero's id, or 0 for all heroes.</param>
    public virtual void OnHeroAttrChange(int ID) { }
}
