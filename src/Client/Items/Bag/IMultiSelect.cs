namespace GameUI;

/// <summary>A list cell that can be picked together with others.</summary>
public interface IMultiSelect
{
    bool MultiSelect { get; set; }

    /// <param name="OnDone">The cell calls it with itself and whether it is picked now.</param>
    void SetSelectEven(Action<object, bool>? OnDone);

    /// <summary>Shows or hides the cell's tick box.</summary>
    void SetCanMutiSelcet(bool can);
}
