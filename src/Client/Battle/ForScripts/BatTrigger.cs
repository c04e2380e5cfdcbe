namespace Game;

/// <summary>Gives way to another object when a hero walks in.</summary>
public class BatTrigger : Component
{
    public SceneObject g;

    protected override void OnTriggerEntered(Collider other)
    {
        if (other.Object.Tag != LayerManager.ins.playerTag)
            return;
        g.Active = true;
        Object.Active = false;
    }
}
