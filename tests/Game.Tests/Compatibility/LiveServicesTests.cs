/*
 * Runs the game's start and its calls to online services against servers that answer well,
 * wrongly, late or not at all. A test builds a RawServer from a function or a kind of failure,
 * hands it to Open, then calls Start or one plugin and counts how often the callbacks come.
 * Replies have to be packed as their reader expects: variables by CryptoUtil.EncryptData, currency
 * rates by Util.CompressToString. Open called again begins anew with what the last session left on
 * the disk.
 */
using System.Text.RegularExpressions;
using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class LiveServicesTests : ServicesTest
{
    [Fact]
    public void What_a_server_sends_changes_the_game_and_is_remembered_without_it()
    {
        string reply = CryptoUtil.EncryptData("""{"status":"ok","gameVariableVersion":3,"gameVariables":{"daily_rewards":"N"}}""")!;
        Open(new RawServer(question => question.Contains("/variables") ? RawServer.Good(reply) : ""));
        // Y is the value before any reply, so the N below can only have come from the server.
        Assert.Equal("Y", GameVariables.Get("daily_rewards"));
        // The first round has the server. Open() at its end brings the second round no server, so
        // N must then come from what was kept.
        for (int launch = 1; launch <= 2; launch++)
        {
            Assert.Equal((1, 1), Start());
            Assert.Equal("N", PluginsManager.GetVariableValue("daily_rewards"));
            Open();
        }
    }

    [Fact]
    public void Variables_that_the_disk_refuses_count_now_and_are_asked_for_again()
    {
        string reply = CryptoUtil.EncryptData("""{"status":"ok","gameVariableVersion":3,"gameVariables":{"daily_rewards":"N"}}""")!;
        Open(new RawServer(question => question.Contains("/variables") ? RawServer.Good(reply) : ""));
        // A folder under the name of the unfinished file makes the write fail, as no file can be
        // created in its place.
        Directory.CreateDirectory(Path.Combine(Host.Folder, "zembratoli/GameVariable_JSON.bin.new"));
        ExpectedErrors.Add("GameVariable_JSON.bin cannot be written");
        Start();
        // The value counts at once, but the stored version stays 0 and not 3, so the next start
        // does not take the variables for up to date.
        Assert.Equal(("N", 0), (PluginsManager.GetVariableValue("daily_rewards"), GameVariableAPI.GetLocalGameVariablesVersion()));
    }

    /// <summary>Also when nobody can tell any more how old the last ones are.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("300000000000000")]
    public void A_rate_without_a_currency_is_left_out_and_the_wait_ends(string lastTime)
    {
        // One entry is null and one has no currency. Only the yen remain, at 150 to the dollar:
        // 300 / 150 = 2.
        string rates = Util.CompressToString("""[null,{"amount":2},{"currencyCode":"JPY","amount":150}]""")!;
        Open(new RawServer(_ => RawServer.Good(rates)));
        QNPlayerPref.SetString("QN_CURRENCY_LAST_UPDATED_TIME", lastTime);
        int answers = 0;
        QNCurrencyUtil.Initialize(() => answers++);
        Await(() => answers > 0);
        Assert.Equal((1, 2), (answers, QNCurrencyUtil.GetPriceInUSD(300, "JPY")));
    }

    [Theory]
    [InlineData(ServerFailure.Refuses)]
    [InlineData(ServerFailure.HangsUp)]
    [InlineData(ServerFailure.CutsTheReply)]
    [InlineData(ServerFailure.SendsRubbish)]
    [InlineData(ServerFailure.SendsAnError)]
    [InlineData(ServerFailure.AnswersNonsense)]
    public void A_start_with_broken_ones_ends_each_wait_once_and_goes_by_what_ships(ServerFailure failure)
    {
        RawServer server = RawServer.That(failure);
        Open(server);

        Assert.Equal((1, 1), Start());
        Assert.False(QNTimer.Instance.IsTimerReady);        // asks for the time
        // Gives the request for the time long enough to fail, so that the second look at
        // IsTimerReady means something.
        Run(600);

        Assert.Equal(3, Pricing.Instance.GetItem("spanner")!.Quantity);
        Assert.False(QNTimer.Instance.IsTimerReady);
        // A server that refuses never gets to see a question. With every other failure at least
        // one must have arrived, or the test would not have met the failure at all.
        Assert.Equal(failure != ServerFailure.Refuses, server.Questions.Count > 0);
    }

    [Fact]
    public void A_start_with_hanging_ones_waits_no_longer_than_it_should()
    {
        if (Amount.Of(sample: 0, full: 1) == 0)
            return;     // it takes its ten seconds

        Open(RawServer.That(ServerFailure.Hangs));
        // One second more than the ten that the wait may take.
        Assert.Equal((1, 1), Start(seconds: 11));
    }

    [Fact]
    public void A_reply_with_any_mistake_ends_the_wait_once_and_breaks_nothing()
    {
        const string Reply = """
            {"status":"ok","gameVariableVersion":3,"cohortId":1,"gameVariables":{"a":"1","b":null},
            "files":[{"name":"a.txt","cdnUrl":"x","md5":"1","isContentInBytes":true}],"newsFeeds":[{"feedId":1,"position":2}]}
            """;
        // The last piece is empty: it takes the value out and leaves JSON that cannot be parsed.
        string[] pieces = ["null", "-1", "\"\"", "\"x\"", "[]", "[null]", "{}", "true", "1e99", "99999999999999999999", ""];
        // Finds what follows a colon: a whole list, a whole object or a plain value. Matches do
        // not overlap, so the fields inside a list or object are not found by themselves. That
        // leaves six values here: status, version, cohort, variables, files and news.
        Match[] values = [.. Regex.Matches(Reply, """(?<=:)(\[.*?\]|\{.*?\}|[^,{}\[\]]+)""").Cast<Match>()];
        // The fixed seed brings the same mistakes in each run, so a failure can be repeated.
        Random chance = new(1);
        string reply = "";
        // The function reads the variable reply when a question comes, so one server sends
        // whatever the loop has last put there.
        RawServer server = new(_ => RawServer.Good(reply));
        for (int i = Amount.Of(sample: 30, full: 1000); i > 0; i--)
        {
            Open(server);
            Match value = values[chance.Next(values.Length)];
            string mistaken = Reply[..value.Index] + pieces[chance.Next(pieces.Length)] + Reply[(value.Index + value.Length)..];
            reply = CryptoUtil.EncryptData(mistaken)!;

            int answers = 0;
            GameBalancingPlugin.Initialize("English", () => answers++);
            // Waiting until nothing is expected any more gives a second, wrong answer the time to
            // be counted.
            Await(() => answers > 0 && !App.IsExpecting);
            Assert.True(answers == 1 && Host.Errors.Count == 0, $"{answers} answers, {Host.Errors.Count} errors to {mistaken}");
        }
    }

    [Fact]
    public void No_log_names_the_cipher_or_a_whole_question()
    {
        Open();
        Start();
        string log = string.Join('\n', Host.Lines.Select(line => line.Text));
        // The values are read from the shipped file at run time, so the test holds neither of them
        // and still fits when they change.
        Assert.DoesNotContain(CipherPair("key"), log);
        Assert.DoesNotContain(CipherPair("iv"), log);
        Assert.DoesNotContain("uniqueId=", log);

        static string CipherPair(string name) =>
            QNJsonHelper.Deserialize<Dictionary<string, string>>(File.ReadAllText(Path.Combine(ContentFolder.Shipped.Place, "cipher.json")))![name];
    }
}
