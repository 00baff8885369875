/*
 * Reads short texts as CSV and compares the result as one string, with "|" between fields and " /
 * " between rows.
 */
using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class CSVFileReaderTests
{
    /// <summary>
    /// An empty expectation cannot tell no rows from one row with a single empty field.
    /// </summary>
    [Theory]
    [InlineData("a,b\nc,d", "a|b / c|d")]
    [InlineData("\"a,\nb\",c", "a,\nb|c")]
    [InlineData("\"say \"\"yes\"\"\",b", "say \"yes\"|b")]
    [InlineData("\"\",b", "|b")]
    [InlineData("a,\nb,", "a| / b")]        // an empty last field counts only before a line end
    [InlineData("\n", "")]
    [InlineData("\"open, to the end\nof all", "\"open, to the end\nof all")]
    public void Rows_and_fields_follow_the_quotes(string text, string expected) =>
        Assert.Equal(expected, string.Join(" / ", CSVFileReader.ReadCSV(text, ',').Select(row => string.Join('|', row))));
}
