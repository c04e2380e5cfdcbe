/*
 * Notes the text of each clip event and hands the notes over, joined by spaces, when Read is
 * called, which also clears them. Then runs after the noting, so a test can react from within an
 * event.
 */
namespace Tests.Stage;

/// <summary>Records clip events.</summary>
sealed class Diary : Component
{
    readonly List<string> notes = [];

    public Action<string>? Then { get; set; }

    public string Read()
    {
        var text = string.Join(' ', notes);
        notes.Clear();
        return text;
    }

    void Note(string text)
    {
        notes.Add(text);
        Then?.Invoke(text);
    }

    void OnAttack() => Note("hit");
    void OnUseSkill() => Note("skill");
    void OnDeathAnimationEnd() => Note("dead");
}
