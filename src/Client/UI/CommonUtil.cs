namespace GameClient;

/// <summary>Small things that models and screens share.</summary>
public static class CommonUtil
{
    /// <summary>Reads "3-2". Other texts are logged and give 0 and 1.</summary>
    /// <exception cref="FormatException">One of the two parts is no number.</exception>
    public static void SplitTaskId(string desTaskId, out int split0, out int split1)
    {
        if (desTaskId.Split('-') is [var main, var sub])
        {
            (split0, split1) = (int.Parse(main), int.Parse(sub));
            return;
        }
        Log.Error("TaskCompleteChecker 参数错误！！！");
        (split0, split1) = (0, 1);
    }
}
