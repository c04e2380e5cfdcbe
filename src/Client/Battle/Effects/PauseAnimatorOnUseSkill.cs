using System.Collections;

namespace Game;

/// <summary>Holds animators in the middle of a movement.</summary>
public class PauseAnimatorOnUseSkill : Component
{
    public Animator[] animators = [];
    public float delay = .25f;

    /// <summary>Clips call it; only <see cref="laterPuase"/> holds anything.</summary>
    public void OnUseSkill(int index) { }

    public IEnumerator laterPuase()
    {
        yield return Wait.Seconds(delay);
        foreach (var animator in animators)
            animator.Active = false;
    }
}
