/*
 * Gives scripts static calls to move, freeze, strengthen or weaken the characters of a fight. Most
 * calls turn an index into a character with HeroAt, EnemyAt or GetEnemyByID, go on to a skill slot
 * or a part of the skill where needed, and then write to the character's components directly.
 * Calls for a whole group go through ForAll. Changed ranges, knockback speeds and the scripted hit
 * are remembered in static fields shared by all characters, so a reset belongs after its matching
 * change.
 */
using GameUI;

namespace Game;

/// <summary>
/// The operations with which scripts direct a fight. Heroes are named by their places in the team, enemies by their places among those that a hero
/// faces, the controlled one where none is given. An index that names nobody has no effect.
/// </summary>
public class GameLuaInterface
{
    /// <summary>A cooldown that never ends within a fight.</summary>
    const float Never = 100000000;

    /// <summary>The fraction of life below which a hero that must not die cannot fall.</summary>
    const float LeastLife = .1f;

    /// <summary>
    /// Shared by every lookup that finds nobody, so nothing may be added to it.
    /// </summary>
    static readonly List<CharacterCom> none = [];

    // The values that a reset restores.
    static float attackRange, repelSpeed;

    // The scripted hit that a hero's next skill deals.
    static int enemyId;
    /// <summary>
    /// A fraction of HPMax: .25 against an enemy with 800 takes 200.
    /// </summary>
    static float precentDamage;

    /// <summary>
    /// Gives 0 both when no hero is controlled and when the controlled one has no info.
    /// </summary>
    public static int GetControlHeroId() => Hero.currentControledHero is var hero && hero ? IdOf(hero) : 0;
    public static Hero? GetHeroById(int heroId) => Heroes.FirstOrDefault(hero => IdOf(hero) == heroId);

    /// <summary>
    /// Turns a hero's ID into the place that the other calls expect. A failed search gives -1,
    /// which HeroAt answers with null.
    /// </summary>
    public static int GetHeroIndex(int heroId)
    {
        var index = Hero.HeroList.FindIndex(hero => hero && IdOf(hero) == heroId);
        if (index < 0)
            Log.Error($"没有对应的英雄 ID：{heroId}");
        return index;
    }

    public static CharacterCom? GetEnemyByID(CharacterCom? cc, int enemyId)
    {
        // Only the first group that GetAllEnemy returns is indexed, whereas Enemies runs through
        // all groups.
        var first = cc ? CharacterManager.Ins.GetAllEnemy(cc).Values.FirstOrDefault(none) : none;
        // The cast turns a negative index into a huge one, so a single comparison rejects both -1
        // and an index past the end.
        return (uint)enemyId < (uint)first.Count ? first[enemyId] : null;
    }

    /// <summary>
    /// Empty places are skipped here, so a position in this sequence can differ from the hero's
    /// index in HeroList.
    /// </summary>
    static IEnumerable<Hero> Heroes => Hero.HeroList.Where(hero => hero)!;
    /// <summary>
    /// Depends on the controlled hero: without one the sequence is empty, and calls such as
    /// HoldAllEnemies reach nobody.
    /// </summary>
    static IEnumerable<CharacterCom> Enemies =>
        Hero.currentControledHero is var hero && hero ? CharacterManager.Ins.GetAllEnemy(hero).Values.SelectMany(side => side) : none;

    /// <summary>
    /// Indexes HeroList with its empty places included, which keeps it in step with GetHeroIndex.
    /// </summary>
    static Hero? HeroAt(int heroIndex) => (uint)heroIndex < (uint)Hero.HeroList.Count && Hero.HeroList[heroIndex] is var hero && hero ? hero : null;
    static CharacterCom? EnemyAt(int enemyId) => GetEnemyByID(Hero.currentControledHero, enemyId);
    /// <summary>
    /// A hero without info counts as ID 0, so a search for 0 can find one.
    /// </summary>
    static int IdOf(Hero hero) => hero.info?.Data.ID ?? 0;

    /// <summary>
    /// Null stands for a missing character as well as for an index outside the slots, so callers
    /// need only one test.
    /// </summary>
    static CharacterSkillSlot? SlotOf(CharacterCom? character, int skillIndex) =>
        character && (uint)skillIndex < (uint)character.characterSkill.skillSlots.Count ? character.characterSkill.skillSlots[skillIndex] : null;

    /// <summary>Converts a point of the battle scene to the interface position at which it appears.</summary>
    public static Vector3 GetWorldToUIPos(Vector3 pos)
    {
        // Both cameras are needed; a zero vector is returned without them, which a caller can't
        // tell from a real position.
        var (world, ui) = (Camera.Main, MainUICamera.instance);
        if (!world || !ui)
            return Vector3.Zero;
        // Screen coordinates link the two cameras: the battle camera projects the point, and the
        // interface camera turns it back into its own space. The depth is dropped.
        var shown = ui.UICamera.ScreenToWorld(world.WorldToScreen(pos));
        return new(shown.X, shown.Y, 0);
    }

    /// <summary>
    /// The enemy is counted from the given hero's view, not the controlled one's. Nobody found
    /// gives a zero vector.
    /// </summary>
    public static Vector3 GetAttackTargetPosition(int heroIndex, int enemyId) =>
        GetEnemyByID(HeroAt(heroIndex), enemyId) is var enemy && enemy ? GetWorldToUIPos(enemy.transform.Position) : Vector3.Zero;

    public static void EnableCameraUpdate()
    {
        GameModeCampaignCamera.instance?.EnableFollowGroup();
    }

    /// <summary>
    /// Only the controlled hero receives the order; MoveTeamToCommonWorldPos is the call that sends
    /// all heroes.
    /// </summary>
    public static void MoveTeamToWorldPos(Vector3 pos) => Run(Hero.currentControledHero, pos);
    public static void MoveControlHeroToWorldPos(Vector3 pos) => MoveTeamToWorldPos(pos);
    public static void MoveHeroToWorldPos(int heroIndex, Vector3 pos) => Run(HeroAt(heroIndex), pos);

    /// <summary>Sends all heroes to a point, each a little further than the one before.</summary>
    public static void MoveTeamToCommonWorldPos(Vector3 pos)
    {
        var k = 0;
        foreach (var hero in Heroes.ToArray())
        {
            // The offset grows along x and z, so the third hero goes to pos + (2, 0, 2) and no two
            // share a target.
            Run(hero, pos + new Vector3(k, 0, k));
            k++;
        }
    }

    /// <summary>
    /// Moves go through the character's state machine as an event that carries the target; a
    /// missing character is passed over.
    /// </summary>
    static void Run(CharacterCom? character, Vector3 pos)
    {
        if (character)
            character.characterState.ProcessEvent(CharacterFSM.Event.Run_to_position, pos);
    }

    public static void StopTeamAttack() => ForAll(Heroes, static hero => hero.characterAttack.StopAttack());
    public static void CloseAllHeroAutoFindPath() => ForAll(Heroes, static hero => hero.characterAi.AutoFindPath = false);
    public static void OpenEnemyAutoFindPath(bool isOpen) => ForAll(Enemies, enemy => enemy.characterAi.AutoFindPath = isOpen);

    /// <summary>Walks a copy of the list, because the action may add or remove characters.</summary>
    static void ForAll(IEnumerable<CharacterCom> characters, Action<CharacterCom> action)
    {
        // Each character is tested again right before its turn, because the action on an earlier
        // one may have ended it.
        foreach (var character in characters.ToArray())
            if (character)
                action(character);
    }

    public static void SetCharacterAnimationSpeed(bool isHero, int cId, float speed)
    {
        if (!isHero)
            Log.Info($"change Speed {isHero}  cId {cId}  speed {speed}");
        // Despite its name, cId is a place in the team or among the enemies, not an ID.
        var character = isHero ? HeroAt(cId) : EnemyAt(cId);
        if (character)
            character.characterState.animator.Speed = speed;
    }

    /// <summary>
    /// Expects an existing character. The group calls get that from ForAll, while a script calling
    /// this directly must see to it itself.
    /// </summary>
    public static void MakeCharacterHold(CharacterCom cc) => cc.characterState.Hold();
    public static void MakeCharacterUnHold(CharacterCom cc) => cc.characterState.UnHold();
    public static void HoldAllEnemies() => ForAll(Enemies, MakeCharacterHold);
    public static void UnHoldAllEnemies() => ForAll(Enemies, MakeCharacterUnHold);
    public static void HoldAllHeros() => ForAll(Heroes, MakeCharacterHold);
    public static void UnHoldAllHeros() => ForAll(Heroes, MakeCharacterUnHold);

    /// <summary>
    /// The hero's index decides whose list of enemies is used, so ShowEnemy needs the same pair to
    /// find the same enemy.
    /// </summary>
    public static void HideEnemy(int heroIndex, int enemyId) => Show(GetEnemyByID(HeroAt(heroIndex), enemyId), false);
    public static void ShowEnemy(int heroIndex, int enemyId) => Show(GetEnemyByID(HeroAt(heroIndex), enemyId), true);

    static void Show(CharacterCom? character, bool isShown)
    {
        if (character)
            character.Object.Active = isShown;
    }

    /// <summary>A blow that can't miss, with the given power.</summary>
    public static void UseSkillKill(CharacterCom user, CharacterCom target, int skillIndex, float power)
    {
        if (SlotOf(user, skillIndex) is not { } slot || !target)
            return;
        // Armor and dodge stay at 0 after the blow; nothing here puts the earlier values back.
        SetArmor(target, 0);
        SetDodge(target, 0);
        // A slot without arguments gets room for one, because the power is passed in the first
        // place.
        if (slot.args.Length == 0)
            slot.args = new float?[1];
        // The power is written into the slot itself, so it is still there after this use.
        slot.args[0] = power;
        user.characterSkill.UseSkill(skillIndex, target.transform.Position, false, null, null);
    }

    public static void EnemyUseSkill(int enemyId, int skillIndex)
    {
        var enemy = EnemyAt(enemyId);
        // The controlled hero can't be null here, because EnemyAt finds an enemy only from that
        // hero's view.
        if (enemy)
            enemy.characterSkill.UseSkill(skillIndex, Hero.currentControledHero!.transform.Position, false, null, null);
        else
            Log.Error("EnemyUseSkill  error");
    }

    /// <summary>Readies the leader's skills and those that the player casts, and blocks all others.</summary>
    public static void ClearSkillCD()
    {
        foreach (var hero in Heroes)
            foreach (var slot in hero.characterSkill.skillSlots)
                slot.currentCD = hero.index == 0 || slot.controlByPlayer ? 0 : Never;
    }

    /// <summary>
    /// Takes the hero's ID, unlike most calls here, which take a place in the team.
    /// </summary>
    public static void ClearHeroCD(int heroId, int skillIndex)
    {
        foreach (var hero in Heroes)
            if (IdOf(hero) == heroId)
                SlotOf(hero, skillIndex)?.ResetCD();
    }

    /// <summary>
    /// Sets the time left on all the enemy's slots; ClearEnemyAllCD lifts the block by writing 0
    /// over it.
    /// </summary>
    public static void CloseEnemySkillCD(int enemyId) => SetCD(EnemyAt(enemyId), Never);
    public static void ClearEnemyAllCD(int enemyId) => SetCD(EnemyAt(enemyId), 0);
    public static void ClearEnemyCD(int enemyId, int skillIndex) => SlotOf(EnemyAt(enemyId), skillIndex)?.ResetCD();

    static void SetCD(CharacterCom? character, float left)
    {
        if (character)
            foreach (var slot in character.characterSkill.skillSlots)
                slot.currentCD = left;
    }

    /// <summary>
    /// Reaches the characters of all sides, with or without a controlled hero, and must be undone
    /// with ResumeSkillCD.
    /// </summary>
    public static void PauseSkillCD() => ForAll(Everybody, static character => character.characterSkill.Active = false);
    public static void ResumeSkillCD() => ForAll(Everybody, static character => character.characterSkill.Active = true);

    static IEnumerable<CharacterCom> Everybody => CharacterManager.allCharacters.Values.SelectMany(side => side);

    public static void SetEnemySkillRange(int enemyId, int skillIndex, float radius) => SetRange(PartOf<SkillAffectOverlapAlive>(EnemyAt(enemyId), skillIndex), radius);
    public static void ResetEnemySkillRange(int enemyId, int skillIndex) => ResetRange(PartOf<SkillAffectOverlapAlive>(EnemyAt(enemyId), skillIndex));
    public static void ResetHeroSKillRange(int heroIndex, int skillIndex) => ResetRange(PartOf<SkillAffectOverlapAlive>(HeroAt(heroIndex), skillIndex));

    public static void SetHeroSkillRange(int heroIndex, int skillIndex, float radius)
    {
        // A missing area is only logged; SetRange then ignores the null.
        var area = PartOf<SkillAffectOverlapAlive>(HeroAt(heroIndex), skillIndex);
        if (!area)
            Log.Error("********************");
        SetRange(area, radius);
    }

    /// <summary>Only the radius that was changed last can be reset.</summary>
    static void SetRange(SkillAffectOverlapAlive? area, float radius)
    {
        // The right side is read before anything is assigned, so the old radius is saved before
        // the new one replaces it: from 3 to 5, attackRange becomes 3.
        if (area)
            (attackRange, area.Radius) = (area.Radius, radius);
    }

    /// <summary>
    /// Needs an earlier SetRange, since attackRange holds 0 until then and is written as it stands.
    /// </summary>
    static void ResetRange(SkillAffectOverlapAlive? area)
    {
        if (area)
            area.Radius = attackRange;
    }

    /// <summary>The skill strikes, but knocks nobody back.</summary>
    public static void CloseRepel(int heroIndex, int skillIndex)
    {
        // Saves the old speed and sets 0 in one step, for ReSetRepel to write back.
        if (FindRepel(heroIndex, skillIndex) is var repel && repel)
            (repelSpeed, repel.repelSpeed) = (repel.repelSpeed, 0);
    }

    public static void ReSetRepel(int heroIndex, int skillIndex)
    {
        if (FindRepel(heroIndex, skillIndex) is var repel && repel)
            repel.repelSpeed = repelSpeed;
    }

    /// <summary>
    /// Logs an error when the skill has no knockback part, but still returns null, so callers must
    /// test the result.
    /// </summary>
    static SkillBuffRepel? FindRepel(int heroIndex, int skillIndex)
    {
        var repel = PartOf<SkillBuffRepel>(HeroAt(heroIndex), skillIndex);
        if (!repel)
            Log.Error("不存在[ SkillBuffRepel ] 组件");
        return repel;
    }

    /// <summary>
    /// Looks for the part on the object that the slot holds. A missing character, slot or skill
    /// object ends in null.
    /// </summary>
    static T? PartOf<T>(CharacterCom? character, int skillIndex) where T : Component =>
        SlotOf(character, skillIndex)?.skillObject is var skill && skill ? skill.Object.Get<T>() : null;

    /// <summary>The hero's next skill also takes this share of an enemy's whole life.</summary>
    public static void RegisterSkillAction(int heroIndex, int enemyId, float precent)
    {
        var hero = HeroAt(heroIndex);
        if (!hero)
            return;
        (GameLuaInterface.enemyId, precentDamage) = (enemyId, precent);
        // This is an assignment and not an addition, so it replaces any handler that the hero
        // already had.
        hero.characterSkill.OnSkillSpawned = SkillCallBack;
    }

    public static void SkillCallBack(SkillBase skill)
    {
        var user = skill.skillInfo.user!;
        // Removed before the damage is dealt, so one registration gives one hit even if the damage
        // leads to another skill.
        user.characterSkill.OnSkillSpawned = null;
        // The enemy is looked up only now, from the user's view, so the index refers to the list
        // as it is when the skill appears.
        if (GetEnemyByID(user, enemyId) is var enemy && enemy)
            enemy.characterHealth.Damage(skill.Critial, precentDamage * enemy.characterHealth.HPMax, false, user, true);
    }

    /// <summary>Stops the enemies' warnings of their skills.</summary>
    public static void CloseEnemySkillPreWarn() => ForAll(Enemy.enemies, static enemy => enemy.characterSkill.OnSkillPrepare = null);

    /// <summary>
    /// The original value is overwritten together with the current one, so the earlier armor can't
    /// be recovered from it.
    /// </summary>
    public static void SetArmor(CharacterCom cc, float armor) => cc.characterHealth.Armor = cc.characterHealth.originArmor = armor;
    public static void SetDodge(CharacterCom cc, float dodge) => cc.characterHealth.dodge = cc.characterHealth.originDodge = dodge;

    public static void SetHeroHp(CharacterCom cc, float hp)
    {
        cc.characterHealth.HP = hp; // The old maximum limits this value.
        cc.characterHealth.HPMax = hp;
    }

    /// <summary>Calls are counted: each one with true needs one with false.</summary>
    public static void MakeHeroNotDie(CharacterCom hero, bool isOpen)
    {
        if (isOpen)
            hero.characterHealth.doHurt += OnHurtButNotDie;
        else
            hero.characterHealth.doHurt -= OnHurtButNotDie;
    }

    public static void OnHurtButNotDie(CharacterCom suffer, float damage, CharacterCom murderer, bool critical, Dictionary<string, object>? args)
    {
        var health = suffer.characterHealth;
        // Lifts life to a tenth of the maximum and leaves higher values alone: with HPMax 500, an
        // HP of 20 becomes 50 and 300 stays.
        health.HP = Math.Max(health.HP, LeastLife * health.HPMax);
    }

    public static void OpenHeroDirectDamage(int heroIndex, float precent) => SetDirectDamage(HeroAt(heroIndex), precent);
    public static void OpenEnemyDirectDamage(int enemyId, float precent) => SetDirectDamage(EnemyAt(enemyId), precent);

    static void SetDirectDamage(CharacterCom? character, float precent)
    {
        if (character)
            (character.characterAttack.DirectDamage, character.characterAttack.DirectDamagePercentage) = (true, precent);
    }

    /// <summary>
    /// Clears only the switch; the percentage remains until the next OpenHeroDirectDamage sets it.
    /// </summary>
    public static void CloseHeroDirectDamage(int heroIndex)
    {
        if (HeroAt(heroIndex) is var hero && hero)
            hero.characterAttack.DirectDamage = false;
    }

    /// <summary>Makes every attack hit the heroes.</summary>
    /// <param name="enemyId">Not used.</param>
    public static void CloseAllHeroMiss(int enemyId) => ForAll(Heroes, HitsAlways);

    public static void CloseAllEnemyMiss(int heroIndex, int enemyId1, int enemyId2, int enemyId3)
    {
        var hero = HeroAt(heroIndex);
        // Indexes that find no enemy are skipped, so a script with fewer than three targets can
        // pass -1 for the others.
        foreach (var enemyId in (ReadOnlySpan<int>)[enemyId1, enemyId2, enemyId3])
            if (GetEnemyByID(hero, enemyId) is var enemy && enemy)
                HitsAlways(enemy);
    }

    /// <summary>
    /// Removes armor as well as dodge, so the callers make hits stronger and not only certain.
    /// </summary>
    static void HitsAlways(CharacterCom target)
    {
        SetArmor(target, 0);
        SetDodge(target, 0);
    }

    /// <summary>Switches hate off, so that characters no longer prefer those who attacked them.</summary>
    public static void CloseAllHatred()
    {
        Log.Info("关闭所有仇恨");
        ForAll(Everybody, static character =>
        {
            // Destructible objects are left out by their tag, and characters without a Hatred are
            // passed over.
            if (character.Object.Tag != LayerManager.ins.DestructibleThing && character.characterAttack.Hatred is { } hatred)
                hatred.TakeEffect = false;
        });
    }

    public static void ShowBossWarning(int enemyId)
    {
        // The bar needs an Enemy component with a definition; a character lacking either shows
        // nothing.
        if (EnemyAt(enemyId) is var boss && boss && boss.Object.Get<Enemy>() is { } enemy && enemy.enemyDef is { } def)
            GameModeCampaign.uiInterface?.ShowBossHP(def, boss.characterHealth);
    }

    /// <summary>Fades the screen to black.</summary>
    public static void FadeOut(float seconds)
    {
        ScreenFade.instance?.FadeOut(Color.Black, seconds);
    }

    /// <summary>
    /// Like FadeOut, this does nothing while there is no ScreenFade.
    /// </summary>
    public static void FadeIn(float seconds)
    {
        ScreenFade.instance?.FadeIn(Color.Black, seconds);
    }

    /// <summary>Does nothing.</summary>
    public static void SmoothMoveToWorldPosition(Vector3 position, float maxDelta) { }
}
