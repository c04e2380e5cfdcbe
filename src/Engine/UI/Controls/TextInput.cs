namespace Engine;

/// <summary>A text field. It has keyboard focus from a press on it until Enter or a press elsewhere.</summary>
public class TextInput : Control, IPointerClick, IPointerDown, IDrag
{
    const char Hidden = '●';

    readonly CaretPlaces places = new();
    string value = "", composed = "";
    Text? label, placeholder;
    bool password, severalLines;
    int limit;

    /// <summary>The selection lies between caret and anchor; first is the first visible character.</summary>
    int caret, anchor, first;
    CaretMarks? marks;

    /// <summary>The frame in which the edit began, and whether the present press moves the caret.</summary>
    int editedSince;
    bool movesCaret;

    [TemplateName("text")]
    public string Value
    {
        get => value;
        set => Write(value ?? "", (value ?? "").Length);
    }

    public Text? Label
    {
        get => label;
        set
        {
            label = value;
            Show();
        }
    }

    /// <summary>Shown while the field is empty.</summary>
    public Text? Placeholder
    {
        get => placeholder;
        set
        {
            placeholder = value;
            Show();
        }
    }

    public string Hint { get => placeholder ? placeholder.Value : ""; set { if (placeholder) placeholder.Value = value; } }

    /// <summary>The most characters that can be typed; 0 for no limit.</summary>
    public int Limit { get => limit; set => limit = Math.Max(value, 0); }
    public bool DigitsOnly { get; set; }

    /// <summary>Selects everything when editing begins, so that typing replaces an amount or a suggested name.</summary>
    public bool SelectsAll { get; set; }

    /// <summary>Shows dots, and selects them all when editing begins, so that typing replaces a remembered password.</summary>
    public bool Password
    {
        get => password;
        set
        {
            password = value;
            Show();
        }
    }

    /// <summary>Whether Enter inserts a line break instead of ending the edit.</summary>
    public bool SeveralLines
    {
        get => severalLines;
        set
        {
            severalLines = value;
            Show();
        }
    }

    public bool Editing { get; private set; }
    public Event<string> Changed { get; } = new();

    /// <summary>Enter was pressed or the field lost the keyboard.</summary>
    public Event<string> Edited { get; } = new();

    /// <summary>Raised after <see cref="Edited"/> when Enter ended the edit, so that a form can be submitted.</summary>
    public Event Entered { get; } = new();

    public string Selection => value[Math.Min(caret, anchor)..Math.Max(caret, anchor)];

    public void Edit()
    {
        if (CanUse)
            Pointers.Selected = Object;
    }

    /// <summary>Begins the edit with what the player has typed already.</summary>
    public void Edit(string typed)
    {
        Edit();
        if (Editing && typed.Length > 0)
            Insert(typed);
    }

    public void EndEdit()
    {
        if (Editing)
            Pointers.Selected = null;
    }

    /// <summary>Lets the system's input method compose what is typed until the next frame.</summary>
    public void AwaitText() => WindowInput.Field = password ? null : this;

    /// <summary>Selects a range of characters, by default all of them.</summary>
    public void Select(int from = 0, int to = int.MaxValue)
    {
        anchor = Math.Clamp(from, 0, value.Length);
        caret = Math.Clamp(to, 0, value.Length);
        Show();
    }

    public virtual void OnPointerClick(PointerEvent e) => Edit();

    public virtual void OnPointerDown(PointerEvent e)
    {
        movesCaret = Editing && !password && !(SelectsAll && editedSince == Time.Frame);
        if (!movesCaret || !TryFindPlace(e, out var place))
            return;
        caret = place;
        if (!IsHeld(Key.LeftShift, Key.RightShift))
            anchor = place;
        Show();
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (!Editing || !movesCaret || !TryFindPlace(e, out var place) || place == caret)
            return;
        caret = place;
        Show();
    }

    internal override void OnSelected(bool selected)
    {
        if (selected == Editing || selected && !CanUse)
            return;
        Editing = selected;
        composed = "";
        editedSince = Time.Frame;
        caret = value.Length;
        anchor = selected && (password || SelectsAll) ? 0 : caret;
        first = 0;
        Show();
        if (!selected)
            Edited.Raise(value);
    }

    internal override void OnKeys()
    {
        if (!Editing)
            return;
        if (!CanUse)
        {
            EndEdit();
            return;
        }

        AwaitText();
        if (composed != Input.Composed)
        {
            composed = Input.Composed;
            Show();
        }
        if (Input.Typed.Length > 0)
            Insert(Input.Typed);
        else if (IsHeld(Key.LeftControl, Key.RightControl))
            UseClipboard();

        if (Input.Struck(Key.Backspace))
            Delete(Back(caret));
        if (Input.Struck(Key.Delete))
            Delete(Next(caret));
        MoveCaret();

        if (Input.Pressed(Key.Tab))
            EditNext();
        else if (Input.Pressed(Key.Escape))
            EndEdit();
        else if (Input.Struck(Key.Return))
        {
            if (severalLines)
                Insert("\n");
            else
            {
                EndEdit();
                Entered.Raise();
            }
        }
    }

    /// <summary>Moves on to the next field that a press would reach, wrapping around.</summary>
    void EditNext()
    {
        var fields = Place.Root.Object.GetAllBelow<TextInput>();
        fields.RemoveAll(field => field != this && !(field.CanUse && Pointers.Reaches(field)));
        fields[(fields.IndexOf(this) + 1) % fields.Count].Edit();
    }

    void UseClipboard()
    {
        if (Input.Pressed(Key.A))
            Select();
        var copies = Input.Pressed(Key.C) || Input.Pressed(Key.X);
        if (copies && caret != anchor && !password)
            Device.Clipboard = Selection;
        if (Input.Pressed(Key.X) && caret != anchor && !password)
            Insert("");
        if (Input.Struck(Key.V))
            Insert(Device.Clipboard);
    }

    void MoveCaret()
    {
        var to = caret;
        if (Input.Struck(Key.Left))
            to = Back(to);
        if (Input.Struck(Key.Right))
            to = Next(to);
        if (Input.Pressed(Key.Home))
            to = LineStart();
        if (Input.Pressed(Key.End))
            to = LineEnd();
        if (severalLines && Input.Struck(Key.Up))
            to = Above(1);
        if (severalLines && Input.Struck(Key.Down))
            to = Above(-1);
        if (to == caret)
            return;
        caret = to;
        if (!IsHeld(Key.LeftShift, Key.RightShift))
            anchor = to;
        Show();
    }

    /// <summary>Replaces the selection with as much of the text as the field accepts.</summary>
    public void Insert(string text)
    {
        int from = Math.Min(caret, anchor), to = Math.Max(caret, anchor);
        var room = limit > 0 ? Math.Max(limit - (value.Length - (to - from)), 0) : int.MaxValue;
        var allowed = Allowed(text);
        if (allowed.Length > room)
            allowed = allowed[..(room > 0 && char.IsHighSurrogate(allowed[room - 1]) ? room - 1 : room)];
        if (allowed.Length == 0 && text.Length > 0)
            return;
        Write(string.Concat(value.AsSpan(0, from), allowed, value.AsSpan(to)), from + allowed.Length);
    }

    string Allowed(string text)
    {
        var allowed = new System.Text.StringBuilder(text.Length);
        foreach (var character in text)
            if (DigitsOnly ? char.IsAsciiDigit(character) : !char.IsControl(character) || severalLines && character == '\n')
                allowed.Append(character);
        return allowed.ToString();
    }

    void Delete(int to)
    {
        if (caret == anchor)
            anchor = to;
        if (caret != anchor)
            Insert("");
    }

    void Write(string text, int place)
    {
        var isNew = text != value;
        value = text;
        caret = anchor = place;
        Show();
        if (isNew)
            Changed.Raise(text);
    }

    void Show()
    {
        if (placeholder)
            placeholder.Active = value.Length + composed.Length == 0;
        if (!label)
            return;
        var text = password ? new string(Hidden, value.Length) : value.Insert(caret, composed);
        label.Rich = false;
        label.Wraps = severalLines;
        label.CutsOff = !Editing && !severalLines;
        if (Editing && !severalLines)
            text = text[FindVisible(label, text)];
        else
            first = 0;
        label.Value = text;

        if (Editing && !marks)
            marks = CaretMarks.On(label);
        if (!marks)
            return;
        marks.Active = Editing;
        marks.Show(Math.Min(caret, anchor) - first, Math.Max(CaretShown, anchor) - first, CaretShown - first);
    }

    /// <summary>Behind the letters that an input method has not yet made into text.</summary>
    int CaretShown => caret + composed.Length;

    /// <summary>The part of a long line that fits into the field, with the caret in it.</summary>
    Range FindVisible(Text label, string text)
    {
        var width = label.Rect.Width;
        places.Read(label, text, wraps: false);
        var last = text.Length;
        if (width <= 0)
        {
            first = 0;
            return ..last;
        }
        first = Math.Min(first, caret);
        while (first < caret && places.X(CaretShown) - places.X(first) > width)
            first = Next(first);
        while (first > 0 && places.X(last) - places.X(Back(first)) <= width)
            first = Back(first);
        while (last > CaretShown && places.X(last) - places.X(first) > width)
            last -= char.IsLowSurrogate(text[last - 1]) ? 2 : 1;
        return first..last;
    }

    bool TryFindPlace(PointerEvent e, out int place)
    {
        place = 0;
        if (!label || !Pointers.TryFind(label.Rect, e.Position, e.PressCamera, out var point))
            return false;
        places.Read(label, label.Value, severalLines);
        place = Math.Clamp(first + places.Nearest(point), 0, value.Length);
        return true;
    }

    /// <summary>Returns the same column in the line above, or in the line below for -1.</summary>
    int Above(int lines)
    {
        if (!label)
            return caret;
        places.Read(label, label.Value, wraps: true);
        var here = places.At(caret);
        return places.Nearest(new Vector2(here.X, here.Center.Y + lines * here.Height));
    }

    int LineStart() => severalLines && caret > 0 ? value.LastIndexOf('\n', caret - 1) + 1 : 0;
    int LineEnd() => severalLines && value.IndexOf('\n', caret) is >= 0 and var end ? end : value.Length;

    // A surrogate pair takes two indices.
    int Back(int place) => place <= 0 ? 0 : place > 1 && char.IsLowSurrogate(value[place - 1]) ? place - 2 : place - 1;
    int Next(int place) => place >= value.Length ? value.Length : char.IsHighSurrogate(value[place]) ? Math.Min(place + 2, value.Length) : place + 1;

    static bool IsHeld(Key left, Key right) => Input.Held(left) || Input.Held(right);
}
