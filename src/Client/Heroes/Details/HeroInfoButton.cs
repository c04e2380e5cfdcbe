namespace GameUI;

/// <summary>The parts of a fighter's button. The fight's page fills them.</summary>
public class HeroInfoButton : Component
{
    public SceneObject goButton;
    public Image sprHero;
    public Image sprFrame;
    public Text labLevel;
}
