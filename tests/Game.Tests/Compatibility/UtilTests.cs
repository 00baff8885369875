namespace Clankdown.Tests;

public sealed class UtilTests : EngineTest
{
    [Fact]
    public void Moments_are_told_in_milliseconds()
    {
        Assert.Equal(0, Util.GetMilliSeconds(new DateTime(1970, 1, 1).AddTicks(9000)));
        Assert.Equal(0, Util.GetMilliSeconds(new DateTime(1970, 1, 1).AddTicks(-5000)));
        Assert.Equal(new DateTime(1970, 1, 1), Util.GetDateFromMillis("abc"));
    }

    [Fact]
    public void An_empty_file_counts_as_none()
    {
        string path = Path.Combine(Host.Folder, "new/empty.txt");
        Assert.True(Util.WriteFile(path, ""));
        Assert.Equal((false, null), (Util.IsFileExist(path), Util.ReadFile(path)));
        Assert.False(Util.WriteFile(path, []));
    }
}
