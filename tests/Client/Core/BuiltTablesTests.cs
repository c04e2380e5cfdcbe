/*
 * Opens the built database with its password, lets every client module load its data from it, and
 * then samples a few loaded values.
 */
using GameClient;
using ZorvPlugin.Data.SQLite;

namespace Tests;

public class BuiltTablesTests : ClientTest
{
    [Fact]
    public void Every_module_can_read_the_tables_as_they_are_built()
    {
        Client.Network.NowServer = new();
        var database = new DBUtil(Client.DbFileName, BuiltContent.DatabasePassword, false);
        Assert.True(database.Open());
        foreach (var module in Client.modulesList)
            module.InitData(database.dbAccess);
        database.Close();

        Assert.Equal("Frame_FG_RuneStone_1", Client.Icon[1].SpriteName);
        Assert.True(Client.Icon[1].IsValid);
        // A null id and an id of 0 both give the one shared NullIcon, compared by reference.
        Assert.Same(Client.Icon.NullIcon, Client.Icon[(int?)null]);
        Assert.Same(Client.Icon.NullIcon, Client.Icon[0]);
        Assert.NotNull(Client.FuncMgr.GetFunc("Hero.UpRank"));
        Assert.InRange(Client.System.DaytimeLineHour, 0, 23);
    }
}
