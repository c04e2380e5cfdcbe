/*
 * Tries artifacts in two fights in which they alone are meant to have an effect. In the conquest
 * fight StopFighters silences everyone, and Cast gives the player one artifact after another, taps
 * its button and compares health, armour and buffs with the values of its skill. Duel then lets
 * both sides cast at each other. Client.Me.Artifact is overwritten throughout, so Walk remembers
 * the worn one and puts it back at the end.
 */
using Game;
using GameClient;
using GameUI;
using ZorvPlugin.Data.Json;

namespace Tour;

/// <summary>The skill of every artifact, cast by its button in a conquest fight, and the artifacts of both sides in a glory duel.</summary>
sealed class ArtifactFights : IFeature
{
    /// <summary>
    /// These don't fit the plain check for damage: the lamp is judged by immunity and the mirror by
    /// armour, while the pillow and the mallet must do damage and also stun.
    /// </summary>
    const int Lamp = 202, Mirror = 205, Pillow = 206, Mallet = 209;
    static readonly int[] healing = [201, 210];

    /// <summary>
    /// Looked up at each use, so in the second fight these lists give its fighters and not those of
    /// the first.
    /// </summary>
    static List<CharacterCom> Heroes => CharacterManager.allCharacters[CharacterUnion.Union_2];
    static List<CharacterCom> Opponents => CharacterManager.allCharacters[CharacterUnion.Union_4];

    public void Walk(Guide guide)
    {
        var worn = Client.Me.Artifact;
        guide.Tap("更多");
        guide.Tap("登仙台");
        guide.Expect(() => guide.IsOpen<ConquestBoard>() && !guide.Expect<ConquestBoard>().boxShow.IsBusy);
        guide.Tap("挑战");
        Arena.PickStrongest(guide);
        guide.Tap("开始战斗");
        Arena.AwaitClash(guide);
        StopFighters();
        // Leaves the player's side one short, so five against five become four against five. The
        // pillow stuns only for a side that is outnumbered, and Cast expects it to stun.
        while (Heroes.Count >= Opponents.Count)
            Heroes[^1].characterHealth.Suicide();
        foreach (var artifact in Client.Artifact.Datas.Values.Where(artifact => !artifact.IsMat))
            Cast(guide, artifact.ID);
        Arena.GiveUp(guide);
        guide.BackToCity();
        Duel(guide);
        Client.Me.Artifact = worn;
    }

    /// <summary>Leaves the artifact as the only thing that hurts, heals or buffs.</summary>
    static void StopFighters()
    {
        // The checks of all artifacts take long, so the fight's timer must not end it meanwhile.
        GameManager.ins.PauseTimer();
        GameManager.ins.AutoUseSkill = false;
        foreach (var fighter in Heroes.Concat(Opponents))
        {
            fighter.characterAi.Active = fighter.characterAttack.Active = false;
            fighter.characterSkill.DespawnAllSkill(includePassive: true);
            fighter.characterAttack.StopAttack();
            fighter.characterState.ProcessEvent(CharacterFSM.Event.Enemy_miss);
            fighter.characterAttack.Hit = fighter.characterAttack.OriginHit = 1000;
            // Twice the 10000 that Cast sets as health, so there is room both to heal and to hurt
            // without meeting a limit.
            fighter.characterHealth.HPMax = fighter.characterHealth.originHPMax = 20000;
        }
    }

    /// <summary>
    /// The main skill's number follows from the artifact's: 202 gives 750002. With two dollar signs
    /// only double braces insert a value, and single ones belong to the JSON.
    /// </summary>
    static ArtifactInfo Artifact(int id) =>
        new(JObject.Parse($$"""{"ID":{{id}},"Level":5,"Exp":0,"MainSkill":{{id + 749800}},"Skill":[]}"""), 0);

    static void Cast(Guide guide, int id)
    {
        var artifact = Client.Me.Artifact = Artifact(id);
        // Has to come after the new artifact is set and before the button is looked up, so that
        // the button carries this artifact's skill.
        GameManager.ins.gameModeBase.SpawnArtifactSkill();
        var button = guide.Cell<SkillButton>(button => button.whoSkill == SkillType.Artifact);
        button.skillInfo!.ResetCD();
        guide.Seconds(2);
        foreach (var fighter in Heroes.Concat(Opponents))
        {
            // Clears what the previous artifact has left behind, which would otherwise pass for
            // the work of this one.
            fighter.characterBuff.buffImmunity.Stop();
            fighter.characterBuff.buffFaint.Stop();
            fighter.characterHealth.HP = 10000;
        }
        var armor = Heroes[0].characterHealth.Armor;

        guide.Tap(button);
        guide.Expect(button.skillInfo.currentCD > 0);
        var skill = artifact.MainSkill;
        // The first parameter is a fixed part, the second a share of the artifact's attack, or 0
        // if absent. With 500, 2 and an attack of 100 the power is 700: healing must bring 10000
        // to 10700, and damage must lie between 490 and 701.
        var power = skill.GetEffectParam(0)!.Value + (skill.GetEffectParam(1) ?? 0) * artifact.Attr.Attack;
        if (healing.Contains(id))
            guide.Expect(Heroes.TrueForAll(hero => MathF.Abs(hero.characterHealth.HP - 10000 - power) < 1));
        else if (id == Lamp)
            guide.Expect(Heroes.TrueForAll(hero => hero.characterBuff.buffImmunity.value == skill.GetEffectParam(0)));
        else if (id == Mirror)
            guide.Expect(Heroes[0].characterHealth.Armor > armor);
        else
            guide.Expect(Opponents.TrueForAll(enemy => 10000 - enemy.characterHealth.HP is var lost && lost > power * .7f && lost < power + 1));
        // Compares both ways, so an opponent who is stunned by any other artifact fails the check
        // too.
        guide.Expect(Opponents.TrueForAll(enemy => enemy.characterBuff.buffFaint.isAffect == (id is Pillow or Mallet)));
        guide.Picture($"{id}");
    }

    /// <summary>One against one nobody is outnumbered, so the mallet stuns and the pillow doesn't.</summary>
    static void Duel(Guide guide)
    {
        guide.Tap("更多");
        guide.Tap("封神台");
        guide.Tap("匹配");
        Arena.AwaitClash(guide);
        StopFighters();
        // The mallet goes to the player and the pillow to the opponent, before either skill is
        // spawned from them.
        Client.Me.Artifact = Artifact(Mallet);
        Client.Game.EnemyArtifact = Artifact(Pillow);
        GameManager.ins.gameModeBase.SpawnArtifactSkill();
        GameManager.ins.gameModeBase.SpawnEnemyArtifactSkill();
        guide.Seconds(4);
        CharacterCom hero = Heroes[0], opponent = Opponents[0];
        hero.characterHealth.HP = opponent.characterHealth.HP = 10000;
        // StopFighters has switched this off. Now it lets the artifacts be cast without a tap.
        GameManager.ins.AutoUseSkill = true;
        // The loss of health shows that the pillow has struck, and only then does it mean
        // something that the hero isn't stunned.
        guide.Until(() => hero.characterHealth.HP < 10000, 20);
        guide.Expect(!hero.characterBuff.buffFaint.isAffect);
        guide.Until(() => opponent.characterBuff.buffFaint.isAffect, 20);
        guide.Picture("Duel");
        Arena.GiveUp(guide);
    }
}
