namespace GameClient;

/// <summary>Setters for widget properties. Each stores a value only when it differs, and returns whether it did.</summary>
public static class SetPropertyUtilityExt
{
    public static bool SetColor(ref Color currentValue, Color newValue)
    {
        if (currentValue == newValue)
            return false;
        currentValue = newValue;
        return true;
    }

    public static bool SetClass<T>(ref T? currentValue, T? newValue) where T : class
    {
        if (Equals(currentValue, newValue))
            return false;
        currentValue = newValue;
        return true;
    }
}
