/*
 * Starting attaches an effect for the buff's duration, and stopping removes it; only one is held
 * at a time.
 */
namespace Game;

/// <summary>A buff that shows one effect.</summary>
public class BuffBaseWithEffect : BuffBase
{
    public SceneObject? effectObject;

    public bool Start(float time, string effect, int iconId)
    {
        // A dead character keeps its previous state, icon and effect untouched.
        if (!Start(time, iconId))
            return false;
        ShowIcon(time, iconId);
        // A restart must remove the old effect before the field is overwritten, or nothing could
        // remove it later.
        BuffEffect.Remove(ref effectObject);
        effectObject = BuffEffect.Attach(character, effect, time);
        return true;
    }

    public override void OnBuffStop()
    {
        base.OnBuffStop();
        BuffEffect.Remove(ref effectObject);
    }
}
