namespace GameClient;

/// <summary>For properties of widgets: stores a value only when it is another one, and tells whether it was.</summary>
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
