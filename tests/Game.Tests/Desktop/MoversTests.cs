using System.Numerics;
using Clankdown.Desktop.Interface;

namespace Clankdown.Tests;

public sealed class MoversTests
{
    static readonly Area Screen = new(default, new(1280, 720));

    readonly DrawList _quads = new();
    readonly Movers _movers = new();

    /// <summary>Rays turn behind a card, over the wall; a button lies far from them.</summary>
    [Fact]
    public void What_lies_over_something_that_moves_is_drawn_after_it()
    {
        const int Wall = 0, Rays = 1, Card = 2, Button = 3;
        for (int picture = 0; picture < 10; picture++)
            Draw((640, 360, 1280, 720, 0), (640, 360, 300, 300, picture * 0.01f), (640, 360, 100, 200, 0), (1200, 40, 80, 40, 0));

        Assert.True(_movers.AreKnown);
        Assert.Equal([Rays, Card], Enumerable.Range(Wall, Button + 1).Where(_movers.Has));
        Assert.Equal(1280 * 720 + 80 * 40, _movers.Standing, 1f);
    }

    [Theory]
    [InlineData(4, 0, true)]        // stands still
    [InlineData(4, 1, false)]       // begins to move in the last picture
    [InlineData(200, 1, false)]     // all slide away with their page
    public void Cached_picture_is_dropped_when_another_part_begins_to_move(int count, float way, bool areKnown)
    {
        for (int picture = 0; picture < 9; picture++)
            Draw([.. Enumerable.Range(0, count).Select(i => (i * 6f + (picture == 8 ? way : 0), 300f, 5f, 5f, 0f))]);
        Assert.Equal(areKnown, _movers.AreKnown);
    }

    void Draw(params (float X, float Y, float Width, float Height, float Turn)[] boxes)
    {
        Patch patch = new(new(1, 1, _ => { }) { IsInPlace = true }, 1, 64, 64, 0, 0, 64, 64, 0);
        _quads.Begin();
        foreach (var (x, y, width, height, turn) in boxes)
            _quads.Add(Matrix3x2.CreateRotation(turn) * Matrix3x2.CreateTranslation(x, y), patch, new(-width / 2, -height / 2, width, height), new(0, 0, 64, 64), Vector4.One, Vector4.One);
        _quads.End();
        _movers.Follow(_quads, Screen, isWhole: true);
        _quads.Remember();
    }
}
