using Server.Game;

namespace Server.Modules;

/// <summary>Comments on boss fights: those on a campaign stage are kept for replays, those on the world boss are only passed on.</summary>
sealed class BulletScreenModule : Module
{
    const int Kept = 100;
    const int Campaign = 0, WorldBoss = 1;

    /// <summary>What the residents have written: who, at which second, what. Neighbouring stages have different comments.</summary>
    static readonly (int Who, int Second, string Text)[][] cheers =
    [
        [(7, 1, "让一让，我个子矮"), (19, 3, "先打小的，再打大的"), (10, 6, "我在这儿摔了三天"), (27, 11, "它抬手了，快躲！"), (14, 18, "打完这场，我请喝茶")],
        [(22, 1, "来了来了，没迟到吧"), (5, 4, "站稳了再出手"), (16, 7, "上回我就输在这一招"), (28, 12, "别慌，它也会喘气"), (11, 19, "赢了记得叫我")],
        [(13, 1, "前排有人吗？借个位子"), (25, 3, "盾在前，药在后"), (8, 6, "这只比上一只凶"), (20, 11, "留一招，留一招！"), (17, 18, "散场去吃碗面")],
    ];

    public object?[] GetMsg(int level)
    {
        var residents = cheers[level % cheers.Length].Select(cheer => Comment(Resident(cheer.Who), level, cheer.Text, cheer.Second, Campaign));
        return [residents.Concat(CommentsOn(level))];
    }

    public void Insert(int level, string content, long startTime) =>
        CommentsOn(level).Append(Comment(Me.ID, level, content, Math.Max(0, startTime), Campaign), Kept);

    /// <summary>The writer's client shows the comment by itself.</summary>
    public void SendWorldBossMsg(int level, string content, long startTime)
    {
        var comment = Comment(Me.ID, level, content, startTime, WorldBoss);
        foreach (var (other, _) in BossField.Current(World, Me.ID).Room)
            if (other != Me.ID)
                Push(other, "WorldBossBulletMsg.OnMsg", comment);
    }

    JsonArray CommentsOn(int level) =>
        Tables["Campaign"].Find(level) is null ? throw new Refusal(Code.BadRequest) : World.Shared(Me.ID, "BulletScreen").List(level.Key());

    JsonObject Comment(string writer, int level, string content, long startTime, int type)
    {
        Chat.Check(content);
        return new()
        {
            ["PlayerID"] = writer, ["Level"] = level, ["Content"] = content, ["StartTime"] = startTime, ["Type"] = type,
            ["VipLevel"] = People.Profile(writer)!["VipLevel"].Int(),
        };
    }
}
