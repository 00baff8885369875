using System.Numerics;

namespace Clankdown.Tests;

public sealed class TypesetterTests : EngineTest
{
    static TextStyle Style => Theme.Current.Style("body");

    [Theory]
    [InlineData("English", "[ffcc00]Gold[-] coins", "Gold coins")]
    [InlineData("English", "00:00:00", "11:11:11")]
    [InlineData("Chinese", "机器人修理厂", "九座厂区九把")]
    [InlineData("Korean", "로봇", "수리")]
    public void Texts_are_equally_wide(string language, string one, string other)
    {
        Texts.Language = language;

        Assert.Equal(Width(other), Width(one));
        Assert.True(Width(one) > 0);
    }

    [Theory]
    [InlineData("English", 150, "One two three|four five six")]
    [InlineData("German", 200, "Fünf|Schraubenschlüssel|liegen hier")]
    [InlineData("Chinese", 150, "九座厂区，|九把电闸。")]
    [InlineData("Japanese", 200, "ロボットたちは、|きのうまで別の|仕事をしていました。")]
    [InlineData("Japanese", 240, "九つの|工場をまっ暗にしてる。")]
    public void Lines_end_where_readers_expect_it_and_are_about_equally_long(string language, float room, string lines)
    {
        Texts.Language = language;
        TextBlock block = Typesetter.Current.Set(lines.Replace("|", language is "English" or "German" ? " " : ""), Style, 20, room);

        Assert.Equal(lines.Replace(" ", ""),
            string.Join('|', block.Signs.GroupBy(sign => sign.Y).Select(line => string.Concat(line.Select(sign => sign.Char)))));
        Assert.InRange(block.Width, 0, room);
    }

    [Fact]
    public void Marked_words_are_heavier_and_no_others()
    {
        TextBlock block = Typesetter.Current.Set("One [b]two[/b] three", Style, 20);
        Assert.Equal("two", string.Concat(block.Signs.Where(sign => sign.Weight == FontWeight.Bold).Select(sign => sign.Char)));
        Assert.True(Width("[b]two[/b]") > Width("two"));
    }

    [Fact]
    public void A_long_text_shrinks_until_it_fits_but_stays_readable()
    {
        Label label = new Node().Add<Label>();
        label.Text = "Overclocked special";

        FittedText roomy = Fit(400), narrow = Fit(roomy.Block.Width * 0.8f), hopeless = Fit(20);
        Assert.Equal((label.FontSize, true), (roomy.Size, roomy.Fits));
        Assert.Equal((true, false), (narrow.Fits, hopeless.Fits));
        Assert.InRange(narrow.Size, 11, roomy.Size - 0.1f);
        Assert.InRange(hopeless.Size, 11, narrow.Size);

        FittedText Fit(float width) => label.Fit(new(width, 30), 1, 1);
    }

    [Fact]
    public void Letters_stay_where_they_were_typed()
    {
        const string Whole = "Kettle is on. Before it [ffcc00]boils[-], let us see what your three can do.";
        Label label = new Node().Add<Label>();
        (label.Text, label.Wraps) = (Whole, true);
        FittedText all = Fit();

        label.Type(Whole, Whole.IndexOf(" it"));
        Assert.Equal("Kettleison.Before".Length, Fit().Signs);
        Assert.Equal(all.Block.Signs, Fit().Block.Signs);

        FittedText Fit() => label.Fit(new(300, 90), 1, 1);
    }

    [Theory]
    [InlineData("LT", "LH")]
    [InlineData("AV", "AA")]
    [InlineData("TA", "HA")]
    public void Letters_that_make_room_for_each_other_stand_closer(string close, string wide)
    {
        Typeface face = Typesetter.Current.Typeface;
        Assert.True(face.Gap(close[0], close[1], FontWeight.Bold) < face.Gap(wide[0], wide[1], FontWeight.Bold) - 0.02f);
    }

    /// <summary>Titles have the cut corners of the buttons; small texts read better with round ones.</summary>
    [Theory]
    [InlineData("display", 30, 60)]
    [InlineData("regular", 5, 20)]
    public void Corners_are_cut_in_titles_and_round_in_texts(string weight, float least, float most)
    {
        Vector2[] ring = Typesetter.Current.Typeface.Shape('O', FontWeight.Named(weight), 200).Strokes.Single().Line;
        Vector2[] sides = [.. ring.Select((corner, i) => ring[(i + 1) % ring.Length] - corner).Where(side => side.Length() > 0.01f)];
        float sharpest = sides.Select((side, i) => MathF.Acos(Math.Clamp(Vector2.Dot(Vector2.Normalize(side), Vector2.Normalize(sides[(i + 1) % sides.Length])), -1, 1))).Max();
        Assert.InRange(float.RadiansToDegrees(sharpest), least, most);
    }

    float Width(string text)
    {
        Label label = new Node().Add<Label>();
        label.Text = text;
        return label.Width;
    }
}
