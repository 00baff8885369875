using Clankdown.Art;
using Clankdown.Tools;

namespace Clankdown.Tests;

public sealed class MovesOnAllBodiesTests
{
    [Fact]
    public void Clips_keep_feet_joints_and_blows_where_they_belong()
    {
        string[] all = [.. StyleTable.Of(ContentFolder.Shipped).Styles, .. Roster.Of(ContentFolder.Shipped).All.Select(robot => robot.Id)];
        Random.Shared.Shuffle(all);
        Assert.Empty(MoveCheck.Run([string.Join(',', all.Take(Amount.Of(sample: 6, full: all.Length)))]));
    }
}
