/*
 * Runs a routine that waits a random time, then drops a random egg from the container through the
 * shower, and repeats. Init must come before StartSpawn or SpawnNext, for it alone sets what they
 * use.
 */
using System.Collections;

namespace Game;

/// <summary>Drops eggs at random intervals until the fight is over.</summary>
[EvenSteps]
public class EggsSpawner : Component
{
    static EggsSpawner? ins;

    float minInterval;
    float maxInterval;
    IEggsShower shower;
    EggsContainerBase eggsContainer;

    public static EggsSpawner Ins => ins ? ins : ins = GameManager.ins.Object.Add<EggsSpawner>();

    public void Init(float minInterval, float maxInterval, IEggsShower shower, EggsContainerBase container)
    {
        this.minInterval = minInterval;
        this.maxInterval = maxInterval;
        this.shower = shower;
        eggsContainer = container;
    }

    public void StartSpawn() => StartRoutine(Spawn());

    public void SpawnNext() => shower.ShowNewEggs(eggsContainer.GetNextEggs());

    IEnumerator Spawn()
    {
        while (true)
        {
            yield return Wait.Seconds(RandomStream.Rules.Range(minInterval, maxInterval));
            // Tested after the wait, so a fight that ends during it drops nothing more.
            if (GameManager.ins.gameIsOver)
                yield break;
            SpawnNext();
        }
    }
}
