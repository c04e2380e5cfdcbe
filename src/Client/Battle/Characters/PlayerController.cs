/*
 * Casts a ray from the pointer and turns what it meets into orders. A hit on the enemy layer leads
 * to Attack, for all active heroes; without one, the first hit's point goes to WalkTo, for
 * controlled heroes. The check for cancelling a skill casts from the UI camera instead. Both casts
 * use the same list, so its hits count only until the next cast.
 */
namespace Game;

/// <summary>Turns taps on the field into orders for the heroes.</summary>
public class PlayerController : Singleton<PlayerController>
{
    const float Reach = 1000;

    public Camera? uiCamera;

    readonly List<RayHit> hits = [];

    /// <summary>Sends all heroes to the enemy under the pointer. If there is only ground, the controlled hero walks there.</summary>
    public void MoveToMousePointWithAttack()
    {
        if (!Camera.Main)
            return;
        Physics.CastAll(Camera.Main.ScreenRay(Input.Pointer), hits, Reach, LayerManager.ins.t4m | LayerManager.ins.enemySelect);
        // An enemy counts before ground wherever he is in the list. The mask has to hold a single
        // layer for this to match: layer 9 gives 512.
        foreach (var hit in hits)
            if (1 << hit.Object.Layer == LayerManager.ins.enemySelect)
            {
                if (hit.Body is var body && body && body.Object.Get<CharacterHealth>() is { } enemy && enemy.Object.Tag != LayerManager.ins.DestructibleThing)
                    Attack(enemy);
                // Ends the tap even if no order was given, so that a destructible thing on the
                // enemy layer sends nobody walking.
                return;
            }
        if (hits.Count > 0)
            WalkTo(hits[0].Point);
    }

    static void Attack(CharacterHealth enemy)
    {
        foreach (var hero in Hero.HeroList)
        {
            if (!hero || !hero.Object.ActiveInTree)
                continue;
            var attack = hero.characterAttack;
            attack.ForceAttackTarget = enemy;
            // Who already strikes this enemy goes on without a new run order, but has him as
            // forced target too.
            if (hero.characterState.IsCurrentState(CharacterFSM.State.Attack) && attack.attackTarget && attack.attackTarget.characterHealth == enemy)
                continue;
            attack.AttackTarget(enemy);
            hero.characterState.ProcessEvent(CharacterFSM.Event.Run_to_position, enemy.transform.Position);
        }
    }

    static void WalkTo(Vector3 point)
    {
        foreach (var hero in Hero.HeroList)
        {
            if (!hero || !hero.isControled)
                continue;
            var place = SeenGround.ToPlace(point, hero);
            // Leaves before anything is stopped, so a hero whose goal can't be reached keeps his
            // attack and his skill.
            if (!hero.characterControl.CanMove(place))
                return;
            hero.characterAttack.StopAttack();
            hero.characterState.ProcessEvent(CharacterFSM.Event.Run_to_position, place);
            if (hero.characterSkill.skillUseInfo.runToSkillPos)
                hero.characterSkill.CancelSkill();
        }
    }

    /// <summary>Whether the pointer is over the area that cancels an aimed skill.</summary>
    public bool IfTouchSkillCancel()
    {
        if (!uiCamera)
            return false;
        // Looks only at the layer of the camera's own object: layer 5 gives the mask 32.
        Physics.CastAll(uiCamera.ScreenRay(Input.Pointer), hits, Reach, 1 << uiCamera.Object.Layer);
        foreach (var hit in hits)
            if (hit.Object.Tag == LayerManager.ins.skillCancelTag)
                return true;
        return false;
    }
}
