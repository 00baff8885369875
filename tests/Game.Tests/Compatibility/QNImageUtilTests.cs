using System.Text;
using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class QNImageUtilTests : ServicesTest
{
    const string Picture = "picture 4 3\nart spanner\n";

    readonly RawServer _server = new(question => question.Contains("missing")
        ? "HTTP/1.1 404 No\r\nContent-Length: 0\r\n\r\n" : RawServer.Good(Picture, "ETag: \"a1\"\r\n"));

    public QNImageUtilTests() => Open(_server);

    [Fact]
    public void A_picture_is_fetched_once_and_kept_for_later_launches()
    {
        string address = _server.Address + "spanner.png";
        Assert.Null(QNImageUtil.LoadFromUrlIfExist(address));
        for (int launch = 1; launch <= 2; launch++)
        {
            Texture? shown = null;
            QNImageUtil.LoadFromUrl(address, texture => shown = texture);
            Await(() => shown != null);
            Assert.Equal((4, 3, "spanner"), (shown!.Width, shown.Height, shown.Sketch["art"]));
            Open(_server);
        }
        Assert.Single(_server.Questions);

        QNImageUtil.DeleteImage(address);
        Assert.False(QNImageUtil.IsExist(address));
    }

    [Fact]
    public void Of_many_each_failure_is_told_and_the_end_once()
    {
        List<string> told = [];
        QNImageUtil.DownloadImagesFromUrl([_server.Address + "one", _server.Address + "missing", _server.Address + "two"],
            () => told.Add("end"), (url, _) => told.Add(url));
        Await(() => told.Contains("end"));
        Run(10);
        Assert.Equal([_server.Address + "missing", "end"], told);
        Assert.True(QNImageUtil.IsExist(_server.Address + "two"));
    }

    [Theory]
    [InlineData("picture ")]
    [InlineData("picture 4\nart spanner")]
    [InlineData("picture 0 3")]
    [InlineData("<html>")]
    public void Invalid_picture_is_rejected(string sent) => Assert.Null(Util.GetTexture(Encoding.ASCII.GetBytes(sent)));

    /// <summary>As PNG one colour takes next to no room, however large it is.</summary>
    [Theory]
    [InlineData(2000, 1000, true)]
    [InlineData(30_000, 30_000, false)]
    public void Picture_that_would_fill_the_memory_is_rejected(int width, int height, bool isOne)
    {
        byte[] png = [0x89, .. "PNG\r\n\x1a\n\0\0\0\rIHDR"u8, .. Bytes(width), .. Bytes(height)];
        Assert.Equal(isOne, Util.GetTexture(png) != null);

        static byte[] Bytes(int number) => [(byte)(number >> 24), (byte)(number >> 16), (byte)(number >> 8), (byte)number];
    }

    [Theory]
    [InlineData(15, true)]
    [InlineData(16, false)]
    public void A_picture_that_nobody_looks_at_goes_after_some_days(int days, bool stays)
    {
        Fetch("old");
        string copy = Directory.GetFiles(Path.Combine(Host.Folder, "GameImages")).Single();
        File.SetLastAccessTimeUtc(copy, (Clock.Wall.GetUtcNow() - TimeSpan.FromHours(24 * days + 1)).UtcDateTime);

        Open(_server);
        Fetch("new");
        Assert.Equal(stays, File.Exists(copy));
    }

    void Fetch(string name)
    {
        bool isOver = false;
        QNImageUtil.DownloadImageFromUrl(_server.Address + name, () => isOver = true);
        Await(() => isOver);
    }
}
