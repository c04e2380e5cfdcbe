/*
 * Makes a breakable thing pass for an enemy, so that it can be selected and hit like one.
 * OnStarted gives it the enemy side and layers and stops its attack and movement, OnFrame
 * registers it once, and DoHurt breaks it.
 */
namespace Game;

/// <summary>A thing on the field that breaks at the first hit.</summary>
public class DestructibleThing : CharacterCom
{
    bool _alreadySpawn, isBroken;

    protected override void OnCreated()
    {
        base.OnCreated();
        characterHealth.doHurt += DoHurt;
    }

    protected override void OnStarted()
    {
        var layers = LayerManager.ins;
        Object.Tag = layers.DestructibleThing;
        LayerManager.SetLayerRecursion(Object, layers.enemy);
        characterAttack.Active = false;
        characterHealth.dropAfterDeath = true;
        LayerManager.SetLayer(characterHealth.enemySelectedTrigger.Object, layers.enemySelect);
        characterState.union = CharacterUnion.Union_4;
        characterControl.Stop();
        BuffImmunityControl.ImmunityControl(this, -1, "", 0);
    }

    protected override void OnFrame()
    {
        if (_alreadySpawn || !CharacterManager.Ins)
            return;
        // Waits in OnFrame because the manager may not exist yet when the thing starts.
        CharacterManager.TryAddCharacter(characterState);
        _alreadySpawn = true;
    }

    /// <summary>
    /// Any damage breaks it. The thing remains for 1.5 seconds, and isBroken keeps further hits
    /// from reporting its death again.
    /// </summary>
    void DoHurt(CharacterCom suffer, float damage, CharacterCom murderer, bool critical, Dictionary<string, object>? args)
    {
        if (isBroken)
            return;
        isBroken = true;
        characterState.ProcessEvent(CharacterFSM.Event.Death);
        GameEvent.Ins.OnCharacterDead(CharacterKind.Enemy, this, murderer);
        c.Object.Destroy(1.5f);
    }
}
