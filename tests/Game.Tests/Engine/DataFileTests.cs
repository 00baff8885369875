/*
 * Checks how a table with commas is read and how its mistakes are told. DataFile splits the text
 * into rows, and the Row methods turn fields into values; both add to Mistakes, with file, line
 * and column. Values are checked only when asked for, so a test has to go through the rows before
 * it looks at the mistakes.
 */
namespace Clankdown.Tests;

public sealed class DataFileTests
{
    enum Grade { Bronze, Silver, Gold }

    const string Head = "name,height,grade,count\n";

    [Theory]
    [InlineData("ronin,\"1,85\",Gold,1", "height: \"1,85\" is not a number (write 1.85)")]
    [InlineData("ronin,high,Gold,1", "height: \"high\" is not a number")]
    [InlineData("ronin,NaN,Gold,1", "height: \"NaN\" is not a number")]
    [InlineData("ronin,,Gold,1", "height is missing")]
    [InlineData("ronin,1.85,Goldd,1", "grade: \"Goldd\" is none of Bronze, Silver, Gold")]
    [InlineData("ronin,1.85,gold,1", "grade: \"gold\" is none of Bronze, Silver, Gold")]
    [InlineData("ronin,1.85,2,1", "grade: \"2\" is none of Bronze, Silver, Gold")]
    [InlineData("ronin,1.85,Gold,1.5", "count: \"1.5\" is not a whole number")]
    [InlineData("ronin,1.85,Gold,", "count is missing")]
    [InlineData("ronin,1.85,Gold,-1", "count: \"-1\" is below 0")]
    [InlineData("ronin,1.85,Gold", "3 fields in place of 4")]
    [InlineData("ronin,1,85,Gold,1", "5 fields in place of 4")]
    [InlineData("ronin,1.85,Gold,\"1", "count: a quote is opened and never closed")]
    public void A_wrong_value_names_its_line_and_what_to_write(string row, string mistake)
    {
        List<string> told = [];
        DataFile file = new("content/data/robots.csv", Head + "\n# comment, with \"commas\"\n" + row, mistake => told.Add(mistake.Message));
        // Holds as well for a row so broken that it is not among Rows.
        foreach (Row r in file.Rows)
            Assert.False(Read(r));
        Assert.Equal([$"content/data/robots.csv:4: {mistake}"], file.Mistakes);
        Assert.Equal(file.Mistakes, told);
    }

    [Fact]
    public void All_mistakes_of_a_row_are_told_and_the_other_rows_read()
    {
        // One line ends with \r\n, which must not become part of the last field.
        DataFile file = new("x.csv", Head + "a,1.5,Gold,1\nb,x,y,1\r\nc,2,Silver,3\n");
        Assert.Equal(["a", "c"], file.Rows.Where(Read).Select(r => r["name"]));
        Assert.Equal(["x.csv:3: height: \"x\" is not a number", "x.csv:3: grade: \"y\" is none of Bronze, Silver, Gold"], file.Mistakes);
    }

    [Fact]
    public void Quoted_fields_hold_commas_quotes_and_line_breaks()
    {
        DataFile file = new("x.csv", "key,text\na,\"one, \"\"two\"\"\n\nthree\"\nb,\"\"\n");
        Assert.Equal(["one, \"two\"\n\nthree", ""], file.Rows.Select(r => r["text"]));
        Assert.Equal([2, 5], file.Rows.Select(r => r.Line));
    }

    [Fact]
    public void A_stray_quote_costs_its_own_row_only()
    {
        DataFile file = new("x.csv", "key,text\na,\"one\nb,\"two, three\"\nc,four\nd,\"five\n");
        Assert.Equal(["two, three", "four"], file.Rows.Select(r => r["text"]));
        Assert.Equal(["x.csv:2: text: a quote is opened and never closed", "x.csv:5: text: a quote is opened and never closed"], file.Mistakes);
    }

    /// <summary>Once, however many rows there are.</summary>
    [Fact]
    public void A_missing_column_is_told_once()
    {
        DataFile file = new("x.csv", "name,hight\na,1\nb,2\n");
        Assert.DoesNotContain(file.Rows, row => row.Float("height", out _));
        Assert.Equal(["x.csv:1: the column \"height\" is missing"], file.Mistakes);
    }

    /// <summary>
    /// Uses &amp; and not &amp;&amp;, so the later fields are read even after one has failed, and
    /// all mistakes of the row are told.
    /// </summary>
    static bool Read(Row row) =>
        row.Text("name", out _) & row.Float("height", out _) & row.Enum<Grade>("grade", out _) & row.Int("count", out _);
}
