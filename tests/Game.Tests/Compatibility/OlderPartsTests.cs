/*
 * Tests the small moving parts of older pages by running the engine a known number of times and
 * reading labels, scales and cells in between. The parts are added to one Card node that is made
 * anew for each test, except the bar of cells, which needs a loaded scene. Exact run counts
 * matter, as the checks fall in the middle of movements as well as at their ends.
 */
using System.Numerics;
using Clankdown.Compatibility;

namespace Clankdown.Tests;

/// <summary>Counters, bars of cells and cards that turn over.</summary>
public sealed class OlderPartsTests : EngineTest
{
    /// <summary>
    /// Runs of the engine that make up one second.
    /// </summary>
    const int Second = 60;

    public OlderPartsTests() => Card = new("card");

    Node Card { get; }

    /// <summary>
    /// The step grows with the distance: 10 for 25, 100 for 600, 500 for 5,001 and 10,000 for
    /// 600,000. The last step is cut short, so counting to 25 goes 10, 20, 25 and not on to 30.
    /// </summary>
    [Theory]
    [InlineData(0, 600, 1, 100)]
    [InlineData(0, 5_001, 1, 500)]
    [InlineData(600_000, 0, 1, 590_000)]
    [InlineData(0, 25, 2, 20)]
    [InlineData(0, 25, 3, 25)]
    public void A_number_counts_in_steps_that_suit_the_distance(int from, int to, int steps, int shown)
    {
        Card.Add<Label>();
        NumberCounting number = Card.Add<NumberCounting>();
        number.CurrentNumber = from;
        number.MaxNumber = to;

        Run(steps);

        Assert.Equal($"{shown}", Card.Own<Label>().Text);
    }

    [Fact]
    public void A_number_can_count_in_a_fixed_time()
    {
        NumberCounting number = Card.Add<NumberCounting>();
        (number.countInTime, number.timeInSeconds) = (true, 2);
        number.MaxNumber = 12_000;

        Run(Second);
        Assert.Equal(6_000, number.CurrentNumber);
        Run(Second);
        Assert.Equal(12_000, number.CurrentNumber);
    }

    /// <summary>
    /// Part of a cell does not count: 0.99 of 10 cells is 9.9 and shows 9.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.99f, 9)]
    [InlineData(1, 10)]
    public void A_bar_of_cells_shows_whole_cells(float value, int shown)
    {
        TilledProgressBar? bar = null;
        App.DefineScene("bar", top =>
        {
            bar = new Node("bar", top).Add<TilledProgressBar>();
            (bar.filled, bar.empty, bar.maxCount) = ("full", "back", 10);
            // One cell in each grid is enough, as the bar brings the number up to maxCount. The
            // cells under "back" stay on whatever the value is.
            foreach (string name in (string[])[bar.filled, bar.empty])
                _ = new Node("cell", new Node(name, bar.Node).Add<Grid>().Node);
        });
        App.Load("bar");
        Run(2);

        bar!.Value = value;

        Assert.Equal((shown, 10), (bar.Node["full"].Children.Count(cell => cell.On), bar.Node["back"].Children.Count(cell => cell.On)));
    }

    [Fact]
    public void A_card_folds_one_face_before_it_opens_the_other()
    {
        Node open = new("card_open", Card) { Scale = new(0, 1, 1) }, back = new("card_flipped", Card);
        FlipCard flip = Card.Add<FlipCard>();

        flip.FlipCardOpen(0.5f);
        // The half second is for each face, not for the whole turn: after a quarter of a second
        // the back is still folding, at half its width, and the front has not begun to open.
        Run(Second / 4);
        Assert.Equal((0, 0.5f), (open.Scale.X, MathF.Round(back.Scale.X, 2)));
        Run(Second);
        Assert.Equal((eFlipState.OPEN, Vector3.One, 0), (flip.CardFlipState, open.Scale, back.Scale.X));

        flip.FlipCardClosed(0.5f);
        // Two runs past the first half second the second face is still opening, so the opposite
        // order arrives in mid-turn and must still win.
        Run(Second / 2 + 2);
        Assert.True(flip.IsCardFlipping);
        flip.FlipCardOpen(0.5f);
        Run(Second);
        Assert.Equal(eFlipState.OPEN, flip.CardFlipState);
    }

    [Fact]
    public void Colours_tremble_apart_for_their_time_and_come_together()
    {
        PostProcessing picture = Card.Add<PostProcessing>();
        picture.Distort(5, 1);
        float most = 0;
        // Goes one run beyond the second, so that the return to zero is included.
        for (int i = 0; i <= Second; i++)
        {
            Run(1);
            most = Math.Max(most, picture.m_vAbbAmt.Length());
        }
        // The upper limit just admits 0.05 on both axes, a length of about 0.0707.
        Assert.InRange(most, 0.01f, 0.0708f);
        Assert.Equal(Vector2.Zero, picture.m_vAbbAmt);
    }
}
