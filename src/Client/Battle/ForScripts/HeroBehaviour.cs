namespace Game;

/// <summary>The base class for behaviour specific to one hero.</summary>
public class HeroBehaviour
{
    public Hero? hero;

    public virtual void OnSetPrefabToHero(Hero hero) { }
    public virtual void OnSetControl() { }
    public virtual void OnUnSetControl() { }
}
