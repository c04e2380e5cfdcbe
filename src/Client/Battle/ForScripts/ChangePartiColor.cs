namespace Game;

/// <summary>Records the colour that an author has given to several particle systems; it does nothing in the game.</summary>
public class ChangePartiColor : Component
{
    public Particles[] PS = [];
    public Color StartColor = Color.White;
}
