using System.Collections;

namespace Game;

/// <summary>Freezes animators in the middle of a clip.</summary>
public class PauseAnimatorOnUseSkill : Component
{
    public Animator[] animators = [];
    public float delay = .25f;

    /// <summary>A clip event that does nothing; <see cref="laterPuase"/> does the pausing.</summary>
    public void OnUseSkill(int index) { }

    public IEnumerator laterPuase()
    {
        yield return Wait.Seconds(delay);
        foreach (var animator in animators)
            animator.Active = false;
    }
}
