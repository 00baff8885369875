/*
 * Runs the classes kept for older scripts against the present game: downloads, lessons, saved
 * records, folders, crowd sounds and reflections. Each test acts through the older class and then
 * checks the state behind it, such as Course.Now.Lesson, Prefs, the disk or a node's Speaker, so
 * the two sides have to agree.
 */
using System.Numerics;
using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class OlderNamesTests : ServicesTest
{
    /// <summary>The connection breaks in the third megabyte.</summary>
    [Fact]
    public void A_large_file_goes_on_where_it_was_interrupted()
    {
        const int Piece = 1 << 20, Rest = 10;
        // Counts the requests for data, not the HEAD ones. The first download takes answers 1 to
        // 3, and the third ends one byte short of its promised length; the second download takes
        // answer 4.
        int sent = 0;
        Open(new RawServer(question => question.StartsWith("HEAD", StringComparison.Ordinal)
            ? $"HTTP/1.1 200 OK\r\nContent-Length: {2 * Piece + Rest}\r\nConnection: close\r\n\r\n"
            : ++sent switch
            {
                3 => Part(Rest)[..^1],
                4 => Part(Rest),
                _ => Part(Piece),
            }));
        string file = Path.Combine(Host.Folder, "large");
        ABDownloader downloader = new Node("downloader").Add<ABDownloader>();
        // After the break the nine bytes of the unfinished piece are not in the file, which holds
        // exactly two pieces. The second call adds the last 10 bytes to them; starting over would
        // fail, as the server has just those 10 left to give.
        foreach ((long size, bool isBroken) in new[] { (2L * Piece, true), (2L * Piece + Rest, false) })
        {
            downloader.DownloadABFileASync("http://localhost/large", file);
            Assert.True(Host.Run(App, 30, () => !downloader.bDownloadInProgress));
            Assert.Equal((size, isBroken), (new FileInfo(file).Length, downloader.bDownloadError));
        }

        static string Part(int length) => $"HTTP/1.1 206 Partial Content\r\nContent-Length: {length}\r\nConnection: close\r\n\r\n{new string('x', length)}";
    }

    [Fact]
    public void A_lesson_has_a_chapter_and_a_state()
    {
        FtueController lessons = FtueController.Instance;
        lessons.m_FtueCheckPointStates = FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_3;
        Assert.Equal(Lesson.HeavyBlow, Course.Now.Lesson);
        // Changing the chapter leaves the state at 3, and chapter 1 with state 3 is ChooseRobot,
        // the same pair as the record "1|||3" in the next test.
        lessons.m_FtueCheckPoint = FTUE_CHECKPOINT.CHECKPOINT_1;
        Assert.Equal(Lesson.ChooseRobot, Course.Now.Lesson);
        Assert.Equal((FTUE_CHECKPOINT.CHECKPOINT_1, FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_3), (lessons.m_FtueCheckPoint, lessons.m_FtueCheckPointStates));
    }

    /// <summary>
    /// A record holds a chapter and a state around "|||". "4|||0" is taken but lands on Over, which
    /// is stored as chapter 6. A record without a state or with an unreadable chapter is refused,
    /// and the lesson stays at OpenTeam, chapter 2.
    /// </summary>
    [Theory]
    [InlineData("1|||3", true, Lesson.ChooseRobot, 1)]
    [InlineData("4|||0", true, Lesson.Over, 6)]
    [InlineData("3", false, Lesson.OpenTeam, 2)]
    [InlineData("x|||1", false, Lesson.OpenTeam, 2)]
    public void A_record_sends_the_player_to_a_place_that_exists(string record, bool isTaken, Lesson lesson, int chapter)
    {
        Course.Now.Lesson = Lesson.OpenTeam;
        Prefs.Set("FtueData", record);
        Assert.Equal(isTaken, FtueController.Instance.LoadFromPrefs());
        Assert.Equal((lesson, chapter), (Course.Now.Lesson, Prefs.GetInt("FTUECheckPoint")));
    }

    [Fact]
    public void Parts_of_the_game_can_be_started_by_hand()
    {
        Assert.Same(ShopData.Instance, ShopData.Init());
        Assert.Same(QuestSystem.Instance, QuestSystem.Init());
    }

    [Fact]
    public void A_folder_is_emptied_of_files_or_deleted()
    {
        string folder = Path.Combine(Host.Folder, "outer"), inner = Path.Combine(folder, "inner");
        Directory.CreateDirectory(inner);
        File.WriteAllText(Path.Combine(inner, "file"), "");
        // By default the nested file goes but the folders stay; with recursive: false the whole
        // tree is deleted, inner included.
        Util.DeleteDirectory(folder);
        Assert.Empty(Directory.GetFileSystemEntries(inner));
        Assert.True(Util.DeleteDirectory(folder, recursive: false));
        Assert.False(Directory.Exists(folder));
    }

    [Fact]
    public void A_scene_gives_its_crowd_sounds()
    {
        Write("scenes/hall.xml", """
            <scene><node name="crowd"><CrowdSFXManager/><Crowd_Sound_Specs soundclip="zql_sfx_crowd_ingame" sound_volume="0.5" loop="true"/></node></scene>
            """);
        Open();
        App.Load("hall");
        Run(2);
        Node playing = App.Top["crowd"].Own<CrowdSFXManager>().PlaySound(CrowdSoundEffect.Crowd_Ingame)!;
        // The scene's own volume of 0.5 is multiplied by the general volume, not replaced by it.
        Assert.Equal(("zql_sfx_crowd_ingame", 0.5f * CrowdSFXManager.GetVolume()), (playing.Own<Speaker>().Sound, playing.Own<Speaker>().Volume));
    }

    [Fact]
    public void A_reflection_is_seen_from_below_its_surface()
    {
        // The plane is a normal and an offset, here y = 1. The point at y = 3 lies 2 above it and
        // so lands 2 below, at y = -1.
        Matrix4x4 mirror = RealtimeReflections.CalculateReflectionMatrix(new(0, 1, 0, -1));
        Assert.Equal(new(1, -1, 3), Vector3.Transform(new(1, 3, 3), mirror));

        RealtimeReflections floor = new Node("floor", App.Top).Add<RealtimeReflections>();
        floor.clipPlaneOffset = 0;
        Camera camera = new Node("camera", App.Top) { Position = new(0, 2, 0) }.Add<Camera>();
        // The camera is not turned, so the normal stays (0, 1, 0). Seen from a height of 2, a
        // plane through the origin lies at y = -2, which makes its last number 2. A
        // clipPlaneOffset other than 0 would shift that.
        Assert.Equal(new(0, 1, 0, 2), floor.CameraSpacePlane(camera, default, Vector3.UnitY, sideSign: 1));
    }
}
