namespace GameUI;

/// <summary>The pile of coins that grows with right rulings and shrinks with wrong ones.</summary>
public sealed class JudgeCoinEffect : Component
{
    public int InitCount = 5;

    /// <summary>Opposite corners of the area in which coins land.</summary>
    public Vector3 leftLimte = new(-215, 5, 0);
    public Vector3 rightLimte = new(190, 90, 0);

    /// <summary>The hidden coin that is copied.</summary>
    public SceneObject coin;

    readonly List<SceneObject> coins = [];

    public void InitCoins()
    {
        for (var i = 0; i < InitCount; i++)
            (coins.Find(other => !other.Active) is var hidden && hidden ? hidden : NewCoin()).Active = true;
    }

    public void RemoveCoins()
    {
        foreach (var shown in coins.Where(other => other.Active).Take(InitCount / 2 + 1))
            shown.Active = false;
    }

    SceneObject NewCoin()
    {
        var made = UI.Copy(coin, Place);
        var chance = RandomStream.Looks;
        made.Place.LocalPosition = new(chance.Range(leftLimte.X, rightLimte.X), chance.Range(leftLimte.Y, rightLimte.Y), 0);
        coins.Add(made);
        return made;
    }
}
