/*
 * Lets a script create, show, move and arm heroes by the id of their data. It finds them in two
 * ways: Created and CreatedHeroes look among the models that CreateHero stored, while InTeam looks
 * among the team's heroes in the fight. Showing, animating and changing speed use the first way;
 * control, camera and movement use the second. A hero that isn't found is passed over without an
 * error, so a script must create or field its heroes before it directs them.
 */
namespace Game;

// What scripts do with heroes, whom they name by the id of their data.
public partial class GameModeTutorial
{
    const int Attacker = 8005;
    const int FinishingSkill = 800522;
    const int EntranceSlot = 1;
    const float EntranceScale = 1.5f;
    const float EntranceTime = 2.5f;

    /// <summary>A cool-down that outlasts every fight.</summary>
    const float Never = 1e11f;

    static readonly (int ID, int Slot)[] Marchers = [(8003, 1), (8006, 4), (8004, 3), (8007, 2)];

    /// <summary>The first object that <see cref="CreateHero"/> made for each id.</summary>
    readonly Dictionary<int, SceneObject> heros = [];

    /// <summary>The point that the march forms around.</summary>
    SceneObject? cube;

    /// <summary>
    /// Evaluated anew on each use, so it takes in heroes created since and passes over objects that
    /// are gone.
    /// </summary>
    IEnumerable<Hero> CreatedHeroes => heros.Values.Where(o => o).Select(o => o.Get<Hero>()!);

    Hero? Created(int id) => heros.GetValueOrDefault(id) is var o && o ? o.Get<Hero>() : null;

    /// <summary>
    /// Zip pairs the two lists by position and stops at the shorter one, so Hero.HeroList has to
    /// keep the team's order. Empty places on either side are skipped, and without a team nothing
    /// is found.
    /// </summary>
    static IEnumerable<Hero> InTeam(int id) =>
        from member in (Client.Game.GameInfo.Team?.Heros ?? []).Zip(Hero.HeroList)
        where member.First?.Data.ID == id && member.Second
        select member.Second;

    public void PreloadHeros(string[] names) => CharacterManager.Ins.LoadPreloadPrefabs([.. names]);

    /// <summary>The hero takes slot 1 and appears, larger than life, after the entrance effect.</summary>
    public Hero CreateHero(HeroInfo heroInfo, Vector3 pos, Vector3 rot)
    {
        var model = CharacterManager.Ins.InsCharacterFromPreload(heroInfo.Data.Data.Prefab, pos, Quaternion.FromAngles(rot));
        // Only the first model for an id is kept. A second hero with that id is still returned,
        // but HideHero, ShowHero and the others that search here don't reach it.
        heros.TryAdd(heroInfo.Data.ID, model);
        var hero = Hero.CreateHero(model, heroInfo, EntranceSlot);
        hero.ShowHero(false);
        Spawn(GameObjectManager.Ins.tutorialBoss, pos with { Y = 1 }, hero.transform.Rotation);
        hero.transform.LocalScale = Vector3.One * EntranceScale;
        // The caller gets the hero while it is still hidden; it becomes active 2.5 seconds later.
        hero.CallLater(hero.ActiveSelf, EntranceTime);
        return hero;
    }

    public void HideHero()
    {
        foreach (var hero in CreatedHeroes)
            hero.ShowHero(false);
    }

    public void ShowHero(int id)
    {
        if (Created(id) is var hero && hero)
            hero.ShowHero(true);
    }

    public void ShowIdleAnima(int id)
    {
        if (Created(id) is var hero && hero)
            hero.characterState.animator.Set("idle", true);
    }

    /// <summary>
    /// False for a hero who wasn't created, too, so a script can't tell absence from standing
    /// still.
    /// </summary>
    public bool IsCharacterStateRun(int id) => Created(id) is var hero && hero && hero.characterState.IsCurrentState(CharacterFSM.State.Run);

    public void SetControlTarget(int id)
    {
        foreach (var hero in InTeam(id))
            hero.SetControled();
    }

    public void SetTarget(int id)
    {
        if (QarnCamera.Instance && InTeam(id).LastOrDefault() is var hero && hero)
            QarnCamera.Instance.SetTarget(hero, false);
    }

    /// <returns>Always false.</returns>
    public bool MoveHeroToPos(int id, Vector3 pos)
    {
        if (InTeam(id).FirstOrDefault() is var hero && hero)
            hero.characterState.ProcessEvent(CharacterFSM.Event.Run_to_position, pos);
        return false;
    }

    /// <summary>Sends the marching heroes to their places behind the camera's target.</summary>
    public void MoveAllHero()
    {
        // OnFrame repeats this whole method each frame while allowHeroMove is set, so everything
        // here has to bear repetition.
        if (skill_Pool)
            skill_Pool.Active = true;
        if (doorObj)
            doorObj.Active = true;
        // Made once and then only moved, as a new object each frame would pile up in the scene.
        if (!cube)
            cube = new("Formation");
        // The camera must have a target by now, for instance through SetTarget.
        var target = QarnCamera.Instance.Target!;
        cube.Place.Position = target.Position;
        cube.Place.Rotation = target.Rotation;
        cube.Place.LocalScale = target.LocalScale;
        foreach (var hero in CreatedHeroes)
            hero.ShowHero(true);
        foreach (var (id, slot) in Marchers)
            MoveHeroToPos(id, FormationPosition(cube.Place, slot));
    }

    static Vector3 FormationPosition(Place point, int slot)
    {
        // Distances behind the point and to its right; a negative side is left. For a point at the
        // origin with forward +Z and right +X, slot 4 gives (2, 0, -4.5) and slot 1 gives (-2, 0,
        // -1.5). Other slots stand on the point itself.
        var (back, side) = slot switch
        {
            1 => (1.5f, -2),
            2 => (1.5f, 2),
            3 => (3, 0),
            4 => (4.5f, 2),
            _ => (0f, 0),
        };
        return point.Position - point.Forward * back + point.Right * side;
    }

    public void AttackTarget()
    {
        var hero = Created(Attacker);
        if (!hero)
            return;
        hero.characterAttack.AttackTarget(CharacterManager.Ins.FindNearstEneny(hero));
        ProjectorShadow.instance?.Size = 12;
    }

    public void ChangeMoveSpeed(float speed)
    {
        foreach (var hero in CreatedHeroes)
            hero.characterControl.ChangeMoveSpeed(speed, true, 0);
    }

    /// <summary>While it is on, a hit that leaves less than half of the life is given back.</summary>
    public void MakeHeroNotDie(CharacterCom hero, bool notDie)
    {
        // Calls must come in pairs: switched on twice, the handler runs twice per hit and gives
        // the damage back twice, and one switch-off removes only one of them.
        if (notDie)
            hero.characterHealth.doHurt += OnHurtButNotDie;
        else
            hero.characterHealth.doHurt -= OnHurtButNotDie;
    }

    static void OnHurtButNotDie(CharacterCom suffer, float damage, CharacterCom murderer, bool critical, Dictionary<string, object>? args)
    {
        var health = suffer.characterHealth;
        // With HPMax 1000, a hit of 100 that leaves 450 is undone to 550, while one that leaves
        // exactly 500 stands.
        if (health.HP < health.HPMax / 2)
            health.HP += damage;
    }

    public void ClearAllCD(CharacterCom c)
    {
        // Takes in the player's slots and a finishing skill that ClearCDTime held back, which
        // makes that skill ready again.
        foreach (var slot in c.characterSkill.skillSlots)
            slot.currentCD = 0;
    }

    /// <summary>Readies the skills that the created heroes cast by themselves, and holds the finishing skill back.</summary>
    public void ClearCDTime()
    {
        // Slots that the player controls keep their cool-down. A slot without clientInfo doesn't
        // match the finishing skill and is readied.
        foreach (var slot in CreatedHeroes.SelectMany(hero => hero.characterSkill.skillSlots))
            if (!slot.controlByPlayer)
                slot.currentCD = slot.clientInfo?.Data.ID == FinishingSkill ? Never : 0;
    }

    public void CloseBossSkill(CharacterCom c, int skillIndex, bool enable)
    {
        // Switches the slot's damage areas both ways: false turns them off, true on again. The
        // slot must already have its skill object.
        foreach (var area in c.characterSkill.skillSlots[skillIndex].skillObject!.Object.Components.OfType<SkillAffectOverlapAliveDelay>())
            area.Active = enable;
    }

    /// <summary>Passes the control on. The fight goes on even when no hero is left.</summary>
    public void OnHeroDead(CharacterCom c, CharacterCom? murderer)
    {
        if (gameManager.gameIsOver)
            return;
        // Set, not counted down, so a second death costs no further star.
        _levelStar = 2;
        _notHurt = false;
        if (c is Hero { isControled: true })
            WaveMode.PassControl();
    }
}
