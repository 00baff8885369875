/*
 * Checks the text of log lines: Logger.Lines cuts messages to length, and Debug puts the caller's
 * class and method in front.
 */
using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class LoggerTests : EngineTest
{
    [Fact]
    public void A_long_message_is_cut_into_numbered_pieces()
    {
        // The head has 32 characters, so 968 more fill a piece of 1000. One character beyond that
        // gives two pieces, each with head and number. An uncut message leaves out the line number
        // 7.
        string head = "[Clankdown.Rules.[Wallet.Pay:7]]", fits = new('x', 1000 - head.Length);
        Assert.Equal(["[Clankdown.Rules.[Wallet.Pay]]\n" + fits], Logger.Lines(fits, "Pay", "Wallet", 7));
        Assert.Equal([$"{head}  [1]\n{fits}", $"{head}  [2]\n!"], Logger.Lines(fits + "!", "Pay", "Wallet", 7));
        Assert.StartsWith("Message contains curly braces", Assert.Single(Logger.Lines("{3}", "Pay", "Wallet", 7)));
        Assert.StartsWith("[Unknown.[Nobody", Assert.Single(Logger.Lines("", "Pay", "Nobody", 7)));
    }

    /// <summary>In a build for players nothing is even put together: hence no side effects in a line.</summary>
    [Fact]
    public void A_line_names_its_caller_and_takes_braces_literally()
    {
        Debug.Log("{0}");
        Debug.Log($"{1 + 1}{{0}}");
        Debug.LogFormat("{0}-{1}", 1, 2);
        Debug.LogFormat("[{0}]");
        // There is no argument 1, so formatting fails. The failure becomes the last line, which is
        // checked apart from the others.
        Debug.LogFormat("{1}", 1);
        if (!Debug.DebugLogEnabled)
        {
            Assert.Empty(Host.Lines);
            return;
        }
        string head = "QNLogs->LoggerTests->A_line_names_its_caller_and_takes_braces_literally->>";
        Assert.Equal([head + "{0}", head + "2{0}", head + "1-2", head + "[]"], Host.Lines.Select(line => line.Text).SkipLast(1));
        Assert.StartsWith("QNLogs->Exception->", Host.Lines.Last().Text);
    }
}
