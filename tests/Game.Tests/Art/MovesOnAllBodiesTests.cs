/*
 * Runs the move check over a sample of the shipped style names and robot ids, joined into one
 * comma-separated argument, and fails with what it reports.
 */
using Clankdown.Art;
using Clankdown.Tools;

namespace Clankdown.Tests;

public sealed class MovesOnAllBodiesTests
{
    [Fact]
    public void Clips_keep_feet_joints_and_blows_where_they_belong()
    {
        string[] all = [.. StyleTable.Of(ContentFolder.Shipped).Styles, .. Roster.Of(ContentFolder.Shipped).All.Select(robot => robot.Id)];
        Assert.NoMistakes(MoveCheck.Run([string.Join(',', Amount.Some(all, sample: 6))]));
    }
}
