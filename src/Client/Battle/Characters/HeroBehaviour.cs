namespace Game;

/// <summary>Room for what single heroes do in their own way.</summary>
public class HeroBehaviour
{
    public Hero? hero;

    public virtual void OnSetPrefabToHero(Hero hero) { }
    public virtual void OnSetControl() { }
    public virtual void OnUnSetControl() { }
}
