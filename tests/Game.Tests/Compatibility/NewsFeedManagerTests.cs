/*
 * Asks for news through NewsFeedManager and checks which cards come back, what is kept between
 * sessions and how their pictures are fetched. The server takes one queued answer for each
 * question about news, while questions for pictures get a fixed reply. Ask queues an answer, sends
 * the question, waits for the callback and gives the cards as "id:name" in their order. Pictures
 * are written by workers, so those tests wait with AwaitWorker, which keeps the game running.
 */
using System.Collections.Concurrent;
using Clankdown.Compatibility;

namespace Clankdown.Tests;

/// <summary>The news against services that answer as they like.</summary>
public sealed class NewsFeedManagerTests : ServicesTest
{
    /// <summary>
    /// Functions and not texts, so that an answer can hold the server back until Ask lets it go.
    /// Each serves one question; with none left the server sends an empty reply.
    /// </summary>
    readonly ConcurrentQueue<Func<string>> _answers = [];
    readonly RawServer _server;

    public NewsFeedManagerTests()
    {
        // Pictures are told apart by their address first, so they never use up an answer meant for
        // the news.
        _server = new(question => question.Contains("/picture")
            ? RawServer.Good("picture 8 8")
            : _answers.TryDequeue(out Func<string>? answer) ? answer() : "");
        Open(_server);
    }

    [Fact]
    public void Changed_cards_replace_their_elders_and_those_that_are_gone_vanish()
    {
        // Cards come by position and not by id: b at 1 stands before a at 5.
        Assert.Equal("2:b 1:a", Ask("""{"newsFeeds":[{"feedId":1,"feedName":"a","position":5},{"feedId":2,"feedName":"b","position":1}]}"""));
        // Card 1 is replaced and moves to the front with position 0. Card 2 is not mentioned and
        // stays.
        Assert.Equal("1:new 2:b", Ask("""{"newsFeeds":[{"feedId":1,"feedName":"new","position":0}]}"""));
        // A new session must still know the cards, as the next reply only deletes. Id 7 belongs to
        // no card and does no harm.
        Open(_server);
        Assert.Equal("1:new", Ask("""{"deletedNewsFeed":[2,7]}"""));
    }

    [Fact]
    public void A_closed_card_stays_closed()
    {
        Ask("""{"newsFeeds":[{"feedId":1,"feedName":"a"},{"feedId":2,"feedName":"b"}]}""");
        NewsFeedManager.GetNewsFeedList()!.Single(card => card.feedId == 1).SetCanShowFlag(false);
        Assert.Equal("2:b", Ask("{}"));
        // The first question shows that the closed card is left out in this session, the one after
        // Open that the mark was stored.
        Open(_server);
        Assert.Equal("2:b", Ask("{}"));
    }

    /// <summary>Those that advertise other games stand elsewhere.</summary>
    [Fact]
    public void A_server_s_news_take_the_place_of_the_game_s_own()
    {
        _answers.Enqueue(() => RawServer.Good(Pack("""
            {"newsFeeds":[{"feedId":1,"feedName":"a"},{"feedId":2,"feedName":"MR_b","callOfAction":"{\"m_GameName\":\"Teapot\"}"}]}
            """)));
        GameInitializer notStarted = null!;             // the content of this test has no career
        notStarted.GetNewsFeeds();
        Await(() => News.Cards.Count == 1);
        // The second card names another game in its callOfAction, so the news show only the first.
        Assert.Equal("a", Assert.Single(News.Cards).Picture.Title);

        QNMoreGameManger.Instance.OnNewsFeedUpdateProcessComplete(NewsFeedManager.GetNewsFeedList());
        Assert.Equal("Teapot", Assert.Single(QNMoreGameManger.Instance.GameInfoList).m_GameName);
    }

    [Theory]
    [InlineData("<html>")]
    [InlineData("")]
    public void An_answer_that_cannot_be_opened_changes_nothing(string reply)
    {
        // Before any good answer there are no cards to fall back on, hence null. After one, the
        // same bad reply gives the kept card again.
        Assert.Null(Ask(reply));
        Assert.Equal("1:a", Ask("""{"newsFeeds":[{"feedId":1,"feedName":"a"}]}"""));
        Assert.Equal("1:a", Ask(reply));
    }

    [Fact]
    public void A_picture_is_fetched_and_written_once_by_a_worker()
    {
        // The watcher raises its events on other threads, so a plain list could be damaged here.
        ConcurrentQueue<string> written = [];
        using FileSystemWatcher folder = new(Directory.CreateDirectory(NewsFeedManager.GetNewsFeedFolderPath()).FullName);
        folder.Created += (_, file) => written.Enqueue(file.Name!);     // not Renamed: on a busy computer, a new name can look like two files
        folder.EnableRaisingEvents = true;
        const string Card = """
            {"newsFeeds":[{"feedId":1,"urlThumbnail":"http://localhost/picture","urlBanner":"http://localhost/picture"},
            {"feedId":2,"urlBanner":"http://localhost/picture"}]}
            """;
        // Three fields of two cards share one address, and the second question comes while the
        // picture may still be on its way. All of this may cost one download.
        Ask(Card);
        Ask(Card);
        AwaitWorker(() => NewsFeedManager.GetNewsFeedList()![0].IsBannerImageDownloaded());
        Ask(Card);
        // Leaves time for a needless second download to reach the server before the questions are
        // counted.
        Run(5);
        Assert.Single(_server.Questions, question => question.Contains("/picture"));
        AwaitWorker(() => Pictures().Any());
        // The part after the last hyphen is the id of the thread that writes. It must differ from
        // this one, or the game would stand still during the write.
        Assert.NotEqual($"{Environment.CurrentManagedThreadId}", Assert.Single(Pictures()).Split('-')[^1]);

        IEnumerable<string> Pictures() => written.Where(file => file.Contains('-'));        // the end of an unfinished file's name: who writes it
    }

    [Fact]
    public void A_picture_that_the_disk_refuses_is_fetched_once()
    {
        const string Card = """{"newsFeeds":[{"feedId":1,"urlBanner":"http://localhost/picture"}]}""";
        Directory.CreateDirectory(new NewsFeedManager.NewsFeed().GetFilePath("http://localhost/picture"));      // a folder stands in its place
        Ask(Card);
        AwaitWorker(() => Host.Lines.Any(line => line.Text.Contains("cannot be kept")));
        // The picture is still missing each time, so only a remembered failure keeps these
        // questions from fetching it again.
        for (int i = 0; i < 3; i++)
        {
            Run(5);
            Ask(Card);
        }
        Assert.Single(_server.Questions, question => question.Contains("/picture"));
    }

    /// <summary>The game goes on meanwhile.</summary>
    void AwaitWorker(Func<bool> isDone) => AwaitWorkers(() =>
    {
        Run(1);
        return isDone();
    });

    /// <summary>
    /// The order matters: compressed, then encrypted, then written as Base64. The reader undoes it
    /// backwards.
    /// </summary>
    static string Pack(string reply) => Convert.ToBase64String(CryptoUtil.EncryptBytes(Util.CompressToBytes(reply))!);

    /// <summary>The cards to show after this answer.</summary>
    string? Ask(string reply, Action? meanwhile = null)
    {
        using ManualResetEventSlim open = new(meanwhile == null);
        // Only JSON is packed. Anything else goes out as it is, which is how a test sends an
        // answer that cannot be opened.
        string body = reply.StartsWith('{') ? Pack(reply) : reply;
        _answers.Enqueue(() =>
        {
            open.Wait();
            return RawServer.Good(body);
        });
        List<string?> answers = [];
        NewsFeedManager.GetUpdatedNewsFeedList(cards => answers.Add(cards == null ? null
            : string.Join(' ', cards.Select(card => $"{card.feedId}:{card.feedName}"))));
        // An empty queue means that the server holds the answer but waits for open, so meanwhile
        // runs between question and reply.
        if (meanwhile != null)
            Await(() => _answers.IsEmpty);      // the first question has arrived
        meanwhile?.Invoke();
        open.Set();
        Await(() => answers.Count > 0);
        // Also fails if the callback came more than once.
        return Assert.Single(answers);
    }
}
