/*
 * Starts a trial with five chosen heroes and casts skills by dragging them from their buttons onto
 * enemies. Walk changes the hero after every round and picks skill and enemy in turn, while
 * Protect keeps the fighters from being hurt. Cast gets the button's place from Ready, drags, and
 * then listens to the skill's own events to learn whether it has reached the enemy.
 */
using Game;
using GameClient;
using GameUI;

namespace Tour;

/// <summary>
/// Drags skills out of their buttons in a trial and lets go over an enemy, whom each has to reach wherever he goes meanwhile. What can't be aimed shows no marker
/// and is cast as by a tap.
/// </summary>
sealed class AimedSkills : IFeature
{
    /// <summary>
    /// Counts aimed casts only; the single try without aim and rounds of heroes who have nothing to
    /// aim are not included.
    /// </summary>
    const int Casts = 20;

    static GameModeTrial Mode => GameModeTrial.Ins!;

    public void Walk(Guide guide)
    {
        guide.Tap("试炼");
        guide.Expect<TrialsBoard>();
        guide.Tap("enter");
        guide.Expect<TrialsLevelBoard>();
        guide.Tap("玛瑙潭");
        guide.Tap("挑战");
        guide.Expect<FightPrepareBoard>();
        for (var i = 0; i < 5; i++)
            guide.Tap($"slot{i}");
        foreach (var id in (int[])[8018001, 8008001, 8013001, 8016001, 8030001])
            guide.Tap(guide.Cell<FightHeroItem>(cell => cell.heroIcon.info?.Data.ID == id));
        guide.Tap("save");
        // The question doesn't have to come, so it is answered only if it is on the screen.
        if (guide.Sees("是否继续"))
            guide.Tap("继续");
        guide.Until(() => guide.IsOpen<TrialsPlayBoard>() && !LoadingBar.IsShowing, 20);
        guide.Until(() => Mode.State == CampaignGameState.Fight, 30);
        guide.Seconds(2);
        var isUnaimedTried = false;
        // The step is the cast++ in the call of Cast. It stands last and arguments are evaluated
        // from left to right, so the others still see the old value: at cast 7, with 3 skills and
        // 4 enemies, it is skill 1, enemy 3 and number 7.
        for (var cast = 0; cast < Casts;)
        {
            // Repeated in each round, so that fighters who have joined since the last one are
            // covered too.
            Protect();
            var hero = Hero.currentControledHero!;
            var skills = hero.characterSkill.skillSlots.FindAll(static slot => slot is { isPassive: false, unlocked: true, skillObject.runeInfo.runeType: not SkillRuneType.None });
            if (skills.Count > 0)
                Cast(guide, hero, skills[cast % skills.Count], Mode.WaveEnemies[cast % Mode.WaveEnemies.Count], cast++);
            else if (!isUnaimedTried)
            {
                isUnaimedTried = true;
                var skill = hero.characterSkill.skillSlots.Find(static slot => slot is { isPassive: false, unlocked: true })!;
                // The check runs during the drag and passes if there is no marker at all or only
                // an inactive one. The cool-down afterwards shows that the skill was cast
                // nevertheless.
                guide.Drag(Ready(guide, hero, skill), () => Vector2.Zero, () => guide.Expect(SkillRune.Ins.currentRuneBase is not { Object.Active: true }));
                guide.Until(() => skill.currentCD > 0, 8);
            }
            guide.Tap("changeHero");
        }
    }

    /// <summary>The fight goes on until all have cast.</summary>
    static void Protect()
    {
        foreach (var fighters in CharacterManager.allCharacters.Values)
            foreach (var fighter in fighters)
                fighter.characterHealth.isNeverHurt = true;
    }

    /// <summary>Returns where the button of a skill is that can be cast now.</summary>
    static Vector2 Ready(Guide guide, Hero hero, CharacterSkillSlot skill)
    {
        // A hero still busy with a skill has to finish first; only then is the cool-down cleared,
        // so that the button can be used.
        guide.Until(() => !hero.characterState.IsCurrentState(CharacterFSM.State.Skill), 8);
        skill.ResetCD();
        guide.Seconds(.1f);
        return Sight.AreaOf(guide.Cell<SkillButton>(button => button.whoSkill == SkillType.Normal && button.skillIndex == skill.index).Object).Center;
    }

    static void Cast(Guide guide, Hero hero, CharacterSkillSlot skill, Enemy enemy, int number)
    {
        var button = Ready(guide, hero, skill);
        var reached = false;
        // Listens before the drag begins, so that a skill spawned at once isn't missed.
        hero.characterSkill.OnSkillSpawned += Watch;
        // The target is a function, so the enemy's place is worked out when the drag asks for it
        // and not once beforehand.
        guide.Drag(button, () => (Vector2)QarnCamera.Instance.Cam.WorldToScreen(enemy.characterRenderer.Standing), () =>
        {
            if (number < 3)
                guide.Picture($"{skill.skillObject!.runeInfo.runeType}{number}", seconds: 0);
        });
        guide.Until(() => reached, 12);
        hero.characterSkill.OnSkillSpawned -= Watch;

        void Watch(SkillBase cast)
        {
            // The hero can spawn other skills meanwhile; only the one that was dragged counts.
            if (cast.skillInfo.ClientInfo == skill.clientInfo)
                cast.doSkillDespawn += Note;

            void Note()
            {
                cast.doSkillDespawn -= Note;
                // Asked at the despawn, when the skill has had all its time to reach someone. If
                // it spawned several times, one that reached the enemy is enough.
                reached |= cast.missStateDic.ContainsKey(enemy.characterState);
            }
        }
    }
}
