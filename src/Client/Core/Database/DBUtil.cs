namespace ZorvPlugin.Data.SQLite;

/// <summary>
/// Copies the shipped config database to a temporary file for as long as it is read. With <see cref="AllowDebug"/> a plain
/// database of the same name in the working directory takes its place.
/// </summary>
public sealed class DBUtil(string dbName, string? password, bool allowDebug)
{
    public readonly string DbName = dbName;
    public readonly bool AllowDebug = allowDebug;
    public readonly DbAccess dbAccess = new();
    public string? Password = password;

    bool _useDebugDb;
    string _realDbPath = "";

    public bool IsOpen => dbAccess.IsOpen;

    /// <summary>Returns false when the database is open already or can't be read; <see cref="DbAccess.Failure"/> tells why.</summary>
    /// <exception cref="FileNotFoundException">There is no such database.</exception>
    public bool Open()
    {
        if (IsOpen)
        {
            Log.Error(DbName + "已经是打开的了");
            return false;
        }

        _useDebugDb = AllowDebug && File.Exists(DbName);
        if (_useDebugDb)
        {
            _realDbPath = DbName;
            Password = null;
            Log.Info("找到调试数据库" + _realDbPath);
        }
        else
        {
            _realDbPath = "";
            _realDbPath = Unpack();
        }

        if (!File.Exists(_realDbPath))
            throw new FileNotFoundException("数据库文件不存在");
        if (AllowDebug)
            Log.Info("DB File path:" + _realDbPath);
        return dbAccess.OpenFromFile(_realDbPath, Password);
    }

    public void Close()
    {
        dbAccess.CloseDB();
        if (!_useDebugDb && _realDbPath != "")
            File.Delete(_realDbPath);
    }

    string Unpack()
    {
        var name = Path.GetFileNameWithoutExtension(DbName);
        if (UResources.Load<byte[]>(name) is not { Length: > 0 } bytes)
            throw new FileNotFoundException("没有找到数据库资源");
        var copy = $".{name}.tmp";
        Files.Write(copy, bytes);
        return Files.FullPath(copy);
    }
}
