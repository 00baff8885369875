/*
 * Checks the live services with the shipped content, partly through the game's own classes and
 * partly with raw requests. The constructor starts the services and points LocalServices at them,
 * and Ask sends a request below their address, which holds a secret path. The tests cover news,
 * visitors, web pages, parcels, time and country, and also what the services must refuse or
 * outlast: strange, cut or oversized requests and callers who stay silent.
 */
using System.Collections.Frozen;
using System.Net.Sockets;
using System.Text;
using System.Text.Json;
using Clankdown.Services;

namespace Clankdown.Tests;

/// <summary>What the services really send from the files that ship, opened as a game opens it.</summary>
public sealed class ShippedServicesTests : EngineTest
{
    /// <summary>
    /// The names that a card's action may have. A card has just one, or a link to another game in
    /// its place.
    /// </summary>
    static readonly string[] Actions = ["URL", "NAV", "BUY", "UNLOCK", "REWARD", "CLOSE"];

    readonly LiveServices _services;

    public ShippedServicesTests()
    {
        // XX is no country in the list, which the test of the unknown country relies on.
        _services = new(ContentFolder.Shipped, Clock.Wall, "fr-XX");
        LocalServices.Address = _services.Address;
    }

    public override void Dispose()
    {
        _services.Dispose();
        base.Dispose();
    }

    [Fact]
    public void News_come_with_pictures_and_something_to_do_and_only_once()
    {
        JsonElement all = Open(Ask("news", """{"newsFeedsOnDevice":{}}"""));
        Assert.NotEmpty(all.GetProperty("newsFeeds").EnumerateArray());
        foreach (JsonElement card in all.GetProperty("newsFeeds").EnumerateArray())
        {
            JsonElement action = JsonDocument.Parse(card.GetProperty("callOfAction").GetString()!).RootElement;
            // The leading slash is cut off, so that the path is joined to the services' address
            // below the secret. With the slash it would replace the secret.
            if (action.TryGetProperty(nameof(StructGameInfo.m_GooglePlayStoreLink), out JsonElement shop))       // another game
                Assert.NotEmpty(Ask(new Uri(shop.GetString()!).PathAndQuery[1..]));
            else
                Assert.Contains(action.EnumerateObject().Single().Name, Actions);
            Texture picture = Texture.Read(Ask(new Uri(card.GetProperty("urlPreview").GetString()!).PathAndQuery[1..]))!;
            // A picture arrives as a sketch that names its art and title, and both must exist in
            // the game.
            Assert.True(SpriteTable.Current.Has(picture.Sketch["art"]), picture.Sketch["art"]);
            Assert.NotEmpty(Texts.Of(picture.Sketch["title"]));
        }

        // The device tells which cards it has. Card 1, told as 1, is not sent again, but card 2,
        // told as 0, is. Card 99 is not among the services' news and is named as deleted.
        JsonElement rest = Open(Ask("news", """{"newsFeedsOnDevice":{"1":"1","2":"0","99":"1"}}"""));
        Assert.DoesNotContain(1, rest.GetProperty("newsFeeds").EnumerateArray().Select(Id));
        Assert.Contains(2, rest.GetProperty("newsFeeds").EnumerateArray().Select(Id));
        Assert.Equal([99], rest.GetProperty("deletedNewsFeed").EnumerateArray().Select(id => id.GetInt32()));

        static int Id(JsonElement card) => card.GetProperty("feedId").GetInt32();

        // Undoes the packing from the outside in: Base64, then encryption, then compression.
        static JsonElement Open(byte[] reply) =>
            JsonDocument.Parse(Util.DecompressToString(CryptoUtil.DecryptBytes(Convert.FromBase64String(Text(reply))))!).RootElement;
    }

    [Fact]
    public void Everybody_in_the_visitors_book_has_a_face_that_stays()
    {
        List<string> faces = [];
        VisitorsBook.AskForVisitors(friends =>
        {
            // The player is added to the list before the pictures are asked for, so this face is
            // checked with the others.
            friends.Add("the player");
            QNImageUtil.DownloadImagesFromUrl(friends.Select(VisitorsBook.PictureOf),
                () => faces = [.. friends.Select(friend => QNImageUtil.LoadFromUrlIfExist(VisitorsBook.PictureOf(friend))!.Sketch["art"])]);
        });
        // The faces are set in the second callback, once the pictures are there, so steps must run
        // until then.
        Await(() => faces.Count > 0);
        Assert.True(faces.Count > 4);
        Assert.All(faces, face => Assert.True(SpriteTable.Current.Has(face), face));
        // No two visitors may share a face.
        Assert.Equal(faces, faces.Distinct());
    }

    /// <summary>
    /// The first language that the game speaks wins: nl is passed over for ru in spite of its lower
    /// weight. Without a header the page is English, and en-GB counts as English.
    /// </summary>
    [Theory]
    [InlineData("", "de-AT,de;q=0.9,en;q=0.8", "German", "ui_news_1_text")]
    [InlineData("default-forum/viewforum.php?f=16", "nl,ru;q=0.5", "Russian", "tip_text_30")]
    [InlineData("games", "ja", "Japanese", "ui_game_3_end")]
    [InlineData("zax/tandc.php", "", "English", "terms_btn_text")]
    [InlineData("zax/tandc.php", "en-GB,de;q=0.5", "English", "terms_btn_text")]
    public void People_find_pages_in_the_language_that_they_read(string page, string reads, string language, string shown)
    {
        using HttpClient browser = new(new SocketsHttpHandler { UseProxy = false });
        if (reads != "")
            browser.DefaultRequestHeaders.Add("Accept-Language", reads);
        string html = browser.GetStringAsync(new Uri(_services.Address, page)).Result;

        // Set after the page was fetched, so it cannot have helped the services: it just looks up
        // the expected text.
        Texts.Language = language;
        Assert.Contains(System.Net.WebUtility.HtmlEncode(Texts.Of(shown)), html);
    }

    [Fact]
    public void Parcels_come_in_the_language_of_the_player_and_wait_some_weeks()
    {
        // Unlike the news, this reply is encrypted text without compression.
        JsonElement inbox = JsonDocument.Parse(CryptoUtil.DecryptData(Text(Ask("inbox", """{"lan":"German"}""")))!).RootElement;
        long now = inbox.GetProperty("serverTime").GetInt64();
        JsonElement[] parcels = [.. inbox.GetProperty("rewardResponseList").EnumerateArray()];
        Assert.Equal(3, parcels.Length);
        Assert.All(parcels, parcel =>
        {
            Assert.StartsWith("Von ", parcel.GetProperty("rwd_name").GetString());
            // A parcel must be made before now and run out after it, or the game would have
            // nothing to show.
            Assert.True(parcel.GetProperty("create_ts").GetInt64() < now && now < parcel.GetProperty("expire_ts").GetInt64());
            Assert.Contains("REWARD", parcel.GetProperty("rwd_data").GetString());
        });
    }

    /// <summary>
    /// The years 1969 and 1904 lie before 1970, where Unix time is negative.
    /// </summary>
    [Theory]
    [InlineData(2026)]
    [InlineData(1969)]          // the machine's battery is empty
    [InlineData(1904)]
    public void Parcels_come_whatever_date_the_machine_has(int year)
    {
        // Moves the clock by the distance to 30 December of the year. The services of the
        // constructor hold the clock from before, so new ones are opened with the moved one.
        Clock.Wall = new MovedDate(Clock.Wall, new DateTimeOffset(year, 12, 30, 0, 0, 0, default) - Clock.Wall.GetUtcNow());
        using LiveServices services = new(ContentFolder.Shipped, Clock.Wall, "en");
        LocalServices.Address = services.Address;
        List<Inbox.Reward>? parcels = null;
        Inbox.RefreshServerInboxData((found, _) => parcels = found, shouldAssignImages: false, "English", Util.GetUnixMilliSeconds());
        Await(() => parcels != null);
        Assert.Equal(3, parcels!.Count);
    }

    /// <summary>
    /// SECRET, HERE and FILLED are replaced below, as the address is known only when the services
    /// run. A body announced as 200000 bytes is taken and one of 300000 is not, so the limit lies
    /// between. Requests that break off must be refused even though the line stays open. In the
    /// last case a path in place of a language does no harm to the answer.
    /// </summary>
    [Theory]
    [InlineData("GET SECRET/ServerTime HTTP/1.1\r\nHost: HERE\r\n\r\n", "2026-1-1")]
    [InlineData("GET /ServerTime HTTP/1.1\r\nHost: HERE\r\n\r\n", "404")]                                           // who does not know the secret
    [InlineData("GET SECRET/ServerTime HTTP/1.1\r\nHost: example.org\r\n\r\n", "404")]                               // a page whose name leads here
    [InlineData("GET SECRET/ServerTime HTTP/1.1\r\nHost: HERE\r\nOrigin: https://example.org\r\n\r\n", "400")]        // a page in a browser
    [InlineData("GET SECRET/ServerTime HTTP/1.1\r\nHost: HE", "400")]                                                  // and no more
    [InlineData("POST SECRET/inbox HTTP/1.1\r\nHost: HERE\r\nContent-Length: 1000000000\r\n\r\n{}", "400")]
    [InlineData("POST SECRET/inbox HTTP/1.1\r\nHost: HERE\r\nContent-Length: 300000\r\n\r\n{}FILLED", "400")]
    [InlineData("POST SECRET/inbox HTTP/1.1\r\nHost: HERE\r\nContent-Length: 200000\r\n\r\n{}FILLED", "200")]
    [InlineData("POST SECRET/inbox HTTP/1.1\r\nHost: HERE\r\nContent-Length: 20\r\n\r\n{", "400")]
    [InlineData("POST SECRET/inbox HTTP/1.1\r\nHost: HERE\r\nContent-Length: 26\r\n\r\n{\"lan\":\"../data/x/German\"}", "200")]
    public void Only_whole_and_short_questions_of_the_game_are_answered(string question, string answer)
    {
        using TcpClient stranger = new("localhost", _services.Address.Port);
        question = question.Replace("SECRET", _services.Address.AbsolutePath.TrimEnd('/')).Replace("HERE", _services.Address.Authority)
            .Replace("FILLED", new string(' ', 300_000));
        string heard = "";
        byte[] part = new byte[1 << 12];
        try
        {
            stranger.Client.Send(Encoding.ASCII.GetBytes(question));
            // Reads until the answer has come or the line is closed, since a reply may arrive in
            // several parts.
            while (!heard.Contains(answer) && stranger.Client.Receive(part) is > 0 and var length)
                heard += Encoding.ASCII.GetString(part, 0, length);
        }
        catch (SocketException)
        {
            heard += "400";         // nobody listens to a long question to its end
        }
        Assert.Contains(answer, heard);
    }

    /// <summary>They would take all the files that the game may open, or all places.</summary>
    [Fact]
    public void Many_who_call_and_say_nothing_make_room_for_the_game()
    {
        // These callers connect and send nothing, so they hold their places until the services
        // drop them.
        TcpClient[] silent = [.. Enumerable.Range(0, 100).Select(_ => new TcpClient("localhost", _services.Address.Port))];
        Assert.Equal("2026-1-1", Text(Ask("ServerTime")));
        // Of the 100 lines at least 68 must be closed by the services.
        AwaitWorkers(() => silent.Count(caller => !caller.Client.Poll(0, SelectMode.SelectRead)) <= 32);        // one can read from a line that is closed
        Array.ForEach(silent, caller => caller.Dispose());
    }

    /// <summary>Whoever asks could name a new one each time.</summary>
    [Fact]
    public void A_language_that_the_game_does_not_speak_is_not_remembered()
    {
        Ask("inbox", """{"lan":"Latin"}""");
        bool isNew = false;
        // Once runs the function just when nothing is kept under this name. If the request had
        // left words of Latin behind, isNew would stay false.
        ContentFolder.Shipped.Once("words of Latin", () =>
        {
            isNew = true;
            return FrozenDictionary<string, string>.Empty;
        });
        Assert.True(isNew);
    }

    [Fact]
    public void The_day_and_its_period_are_told()
    {
        Assert.Equal("2026-1-1", Text(Ask("ServerTime/time.php")));
        JsonElement timer = JsonDocument.Parse(Ask("velmoraapi/getTimerData?gameId=1")).RootElement.GetProperty("timerData");
        // Days since 1 January 1970: day 20454 is 1 January 2026.
        Assert.Equal(20454, timer.GetProperty("timeId").GetInt64());
        // In milliseconds: from noon to midnight are 12 hours, or 43,200,000. The lower bound
        // leaves 100 seconds for the time that the test takes.
        Assert.InRange(timer.GetProperty("timeRemaining").GetInt64(), 43_100_000, 43_200_000);      // from noon on
    }

    [Fact]
    public void A_country_that_nobody_knows_is_the_first_one()
    {
        QNCountryUtil.Instance.Initialize();
        // The code is fetched from the services, so it is not there right after Initialize.
        Await(() => QNCountryUtil.Instance.GetCountryCodeFromLocalCache() != null);
        Assert.Equal("US", QNCountryUtil.GetCountryCode());
    }

    /// <summary>
    /// Sends a POST if there is a body and a GET if not. It blocks until the reply is there and
    /// fails the test on an error, so callers can use the bytes at once.
    /// </summary>
    byte[] Ask(string path, string? body = null)
    {
        HttpRequestMessage request = new(body == null ? HttpMethod.Get : HttpMethod.Post, new Uri(_services.Address, path))
        {
            Content = body == null ? null : new StringContent(body),
        };
        WebReply reply = Web.Send(request).Result;
        Assert.Null(reply.Error);
        return reply.Body!;
    }

    static string Text(byte[] bytes) => Encoding.UTF8.GetString(bytes);
}
