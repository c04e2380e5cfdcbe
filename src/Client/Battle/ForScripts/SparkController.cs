namespace Game;

/// <summary>Replays the sparks on its object now and then, each time in another size.</summary>
public class SparkController : Singleton<SparkController>
{
    /// <summary>It tries once in this many frames, and one in this many tries plays.</summary>
    const int Rarity = 20;

    public float randomSizeStartValue = .5f;
    public float randomSizeEndValue = 1.5f;

    Particles spark = null!;
    float originalSpeed;
    float originalSize;

    protected override void OnCreated()
    {
        base.OnCreated();
        spark = Object.Get<Particles>()!;
        originalSpeed = spark.StartSpeed;
        originalSize = spark.StartSize;
    }

    protected override void OnFrame()
    {
        if (Time.Frame % Rarity != 0 || RandomStream.Looks.Range(0, Rarity) != Rarity - 1 || spark.Playing)
            return;
        var randomValue = RandomStream.Looks.Range(randomSizeStartValue, randomSizeEndValue);
        spark.StartSpeed = randomValue * originalSpeed;
        spark.StartSize = randomValue * originalSize;
        spark.Play();
    }
}
