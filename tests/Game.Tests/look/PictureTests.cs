/*
 * Checks what a running fight hands to the renderer: the light of its place and hour, water and
 * mirrors, the veil behind menus, and what the camera can see. Most tests choose a quality, a
 * clock or a career state first, then start the fight and read the components in the scene. Some
 * load the arena's content as well, to compare it with the light that the game chose. Light and
 * Picture look their component up at each use, so they follow a change of fight.
 */
using System.Numerics;
using Clankdown.Art;
using Clankdown.Desktop.Picture;
using Clankdown.Tools;

namespace Clankdown.Tests;

/// <summary>What the game tells the picture.</summary>
public sealed class PictureTests : ArenaTest
{
    /// <summary>
    /// Single throws unless the running scene has exactly one loader, so a light left over from an
    /// earlier fight would fail the test.
    /// </summary>
    LightKey Light => App.Top.All<LightSettingLoader>().Single().Light;

    static PostProcessing Picture => GameCamera.InScene!.Node.Own<PostProcessing>();

    /// <summary>
    /// The chosen light is the last one whose hour has come: a second before 20:00 the carrier
    /// still has that of hour 0.
    /// </summary>
    [Theory]
    [InlineData("aircraft_carrier", "19:59:59", 0)]
    [InlineData("aircraft_carrier", "20:00", 20)]
    [InlineData("dojo", "05:30", 0)]
    public void A_fight_keeps_the_light_of_the_hour_in_which_it_began(string arena, string time, float hour)
    {
        Wall wall = new() { Now = TimeSpan.Parse(time) };
        // Must be in place before the fight starts, as the hour is looked up then.
        Clock.Wall = wall;
        Fight(new TrialFight { Arena = arena });
        Assert.Equal(hour, Light.Hour);

        // In the first row it is now 21:59:59, which would give hour 20 if the light were chosen
        // again.
        wall.Now += TimeSpan.FromHours(2);
        Run(60);
        Assert.Equal(hour, Light.Hour);
    }

    [Theory]
    [InlineData("dojo", true)]
    [InlineData("garage_arena", false)]
    public void Rays_need_a_sun(string arena, bool hasRays)
    {
        Fight(new TrialFight { Arena = arena });
        Assert.Equal(hasRays, Light.Rays > 0);
    }

    /// <summary>Nothing else is in the picture then.</summary>
    [Fact]
    public void Who_falls_for_the_last_time_stays_in_the_picture()
    {
        const float Wide = 16 / 9f;
        Fight(new TrialFight { Players = ["khan"], Opponents = ["tyrant"] });
        LruCache<Robot> robots = new(8, Cast.Robot, _ => { });
        LiveScene scene = new(App, ContentFolder.Shipped, robots, robots);
        // The robots are loaded by workers, so Follow is repeated until both are there; before
        // that there are no joints to look at.
        AwaitWorkers(() =>
        {
            scene.Follow();
            return scene.HasAllRobots;
        });
        Arena ring = ArenaReader.Load(ContentFolder.Shipped, App.Scene);
        // With 1 left, the next hit that lands ends the fight, which puts LastFall on the camera.
        Rival.m_objHealthSystem.CurrentHealth = 1;
        Player.SetState(eCharacterState.HP3, 0);
        Until(() => GameCamera.InScene!.Node.Get<LastFall>() != null);
        for (int step = 0; step < 150; step++)
        {
            Run(1);
            // The scene copies the state of the game, so it has to follow after each step and
            // before the view is taken.
            scene.Follow();
            View seen = scene.See(scene.Camera!, ring, Wide);
            // Each bone is tested, so a hand or foot outside the picture is enough to fail, and
            // the message names bone and step.
            Assert.All(Enumerable.Range(0, Rig.Count), bone => Assert.True(seen.Shows(scene.Fighters[1].Joint(bone)), $"Bone {bone} is outside after {step} steps."));
        }
    }

    [Fact]
    public void Each_foreman_sends_his_robots_in_a_light_of_his_own()
    {
        GameInitializer.Initialize();
        for (int tier = 0; tier < Career.WorksCount; tier++)
        {
            Road.Fight(Road.At(tier, -1, -1));
            Run(3);
            // Foremen are counted from 1 and tiers from 0, hence the added one.
            Assert.Equal(LightHour.OfForeman(tier + 1), Light.Hour);
        }
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(3, 2)]
    [InlineData(6, 4)]
    public void A_place_changes_its_light_on_the_way_up_a_works(int tier, int ladder)
    {
        GameInitializer.Initialize();
        // Runs from 0 on the first ladder to 1 on the last; with 5 ladders, ladder 2 would be at 2
        // / 4 = 0.5. The float in the divisor keeps the division from being cut to a whole number.
        float height = ladder / (Career.AllWorks[tier].m_iNoOfLadders - 1f);
        Road.Fight(new(tier, ladder));
        Run(3);
        // Takes the latest light that is not past the hour of this height, which relies on the
        // lights coming in rising order of their hours.
        LightKey light = ArenaReader.Lights(ContentFolder.Shipped, App.Scene).Last(key => key.Hour <= LightHour.OfHeight(height));
        Assert.Equal(light.Hour, Light.Hour);
    }

    [Fact]
    public void Each_ladder_of_the_eighth_works_has_a_light_of_its_own_and_things_that_stand_about_in_it()
    {
        GameInitializer.Initialize();
        HashSet<float> seen = [];
        for (int ladder = 0; !new CareerPlace(7, ladder).IsOnLastLadder; ladder++)     // the foreman's has his
        {
            Road.Fight(new(7, ladder));
            Run(3);
            Arena place = ArenaReader.Load(ContentFolder.Shipped, App.Scene);
            place.Lit = place.Light(Light.Hour);
            // Add returns false for an hour that was there before, so two ladders with the same
            // light fail.
            Assert.True(seen.Add(place.Lit.Hour));
            place.Move(0);
            // A copy, because the next Move writes the palette again and the comparison needs the
            // old values.
            Vector4[] furnished = [.. place.Palette];
            // Without a chosen light the place is moved bare; if the palettes were equal, this
            // light would bring no things of its own.
            place.Lit = null;
            place.Move(0);
            Assert.NotEqual(furnished, place.Palette);
        }
    }

    [Theory]
    [InlineData(7, 1, true)]
    [InlineData(7, 2, false)]
    [InlineData(8, 0, false)]
    public void The_last_foreman_has_switched_a_place_off_until_its_ladder_or_the_city_is_won(int lastWorks, int open, bool isDark)
    {
        GameInitializer.Initialize();
        Road.Fight(new(8, 1));
        // The fight is on ladder 1 of works 8. With ladder 1 reached it is still to be won and the
        // place is dark, with ladder 2 reached it is behind the player, and with works 8 won the
        // ladder no longer matters.
        PlayerGameData game = Saved.Game;
        (game.LastWorksWon, Career.Reached) = (lastWorks, new(8, open));
        Run(3);
        Assert.Equal(isDark, Light.Hour == LightHour.OfForeman(9));
        Assert.Equal(!isDark, Arenas.IsLit(App.Scene, Fights.Chosen!));
    }

    [Theory]
    [InlineData(-1, 0)]
    [InlineData(2, 3)]
    [InlineData(8, 9)]
    public void The_light_of_a_works_is_on_where_its_foreman_is_beaten(int completed, int lit)
    {
        Saved.Game.LastWorksWon = completed;
        // Works are counted from 0, so -1 means none and 2 means three lit ones. This counts the
        // unbroken run from the first works, the next line the lit arenas overall; if both agree,
        // none is lit beyond the run.
        Assert.Equal(lit, Enumerable.Range(0, Career.WorksCount).TakeWhile(works => Arenas.IsLit(Arenas.Of(works), fight: null)).Count());
        Assert.Equal(lit, Arenas.All.Count(arena => Arenas.IsLit($"{arena}", fight: null)));
    }

    /// <summary>Molten iron glows from below, a city by night from above.</summary>
    [Theory]
    [InlineData("iron_factory", -1, 1)]
    [InlineData("rooftop", 1, -1)]
    public void Robots_are_lit_from_all_sides_in_the_colours_of_the_place(string arena, int up, int warmer)
    {
        Fight(new TrialFight { Arena = arena });
        Vector4[] told = App.Top.All<IrradianceEnvMap>().Single().Sums!;
        // The first three parts are a direction and the last is 1, so the product adds the light
        // that depends on the direction to the part that is the same from everywhere.
        Vector4 at = new(0, up, 0, 1);
        float red = Vector4.Dot(told[0], at), blue = Vector4.Dot(told[2], at);
        // Keeps the light away from black and from glare, as the sign below would hold for tiny or
        // huge values too.
        Assert.InRange(red + blue, 0.05f, 2);
        Assert.Equal(warmer, MathF.Sign(red - blue));
    }

    [Theory]
    [InlineData("temple_ruined", Quality.High, true, true)]
    [InlineData("temple_ruined", Quality.Medium, true, false)]
    [InlineData("dojo", Quality.High, false, true)]
    public void Water_stands_in_its_place_at_every_quality_but_only_the_best_pays_for_a_mirror(string arena, Quality quality, bool hasWater, bool hasMirror)
    {
        // Chosen before the fight, which sets up the floor for that quality. Medium drops the
        // mirror but keeps the height of the water, and the dojo has a mirror without water.
        QualityLevel.Choose(quality);
        Fight(new TrialFight { Arena = arena });
        RealtimeReflections floor = App.Top.All<RealtimeReflections>().Single();
        Assert.Equal((hasWater, hasMirror), (floor.Height > 0, floor.Enabled));
    }

    /// <summary>The results stand before the winner, which is seen through a camera of its own.</summary>
    [Fact]
    public void The_winners_picture_is_veiled_like_that_of_the_fight()
    {
        QualityLevel.Choose(Quality.High);
        Fight();
        SpecialCamera films = Player.MySpecialCamera!;
        films.Film(eCharacterState.Win);
        PostProcessing picture = films.MySpCam.Node.Own<PostProcessing>();
        Assert.True(picture.Active);
        // The winner's camera has a PostProcessing of its own, so the tint has to be the same on
        // both or the veil would change with the camera.
        Assert.Equal(Picture.PauseScreenTint, picture.PauseScreenTint);
    }

    [Theory]
    [InlineData(Quality.Medium, false)]
    [InlineData(Quality.High, true)]
    public void Behind_the_pause_menu_the_picture_itself_is_veiled_where_it_can_be(Quality quality, bool isVeiled)
    {
        QualityLevel.Choose(quality);
        Fight();
        Key(Engine.Key.Escape);
        // Exactly one of the two veils is there: the picture's own at high quality, the dark
        // rectangle otherwise.
        Assert.Equal((isVeiled, !isVeiled), (Picture.m_bIsPaused, IsShown("BackRect")));
        Key(Engine.Key.Escape);
        Assert.False(Picture.m_bIsPaused);
    }

    [Fact]
    public void Scene_colours_move_by_a_share_of_the_way()
    {
        new Node("eye").Add<SceneColorController>().m_cSceneColor = Vector4.One;
        Run(60);
        // Each step covers a sixtieth of what is left, so 59/60 of the distance remains. After 60
        // steps that is about 0.365, and the tint is at about 0.635, not at its goal.
        Assert.Equal(1 - MathF.Pow(59 / 60f, 60), SceneColorController.Now!.Value.Tint.X, 0.001f);
    }

    /// <summary>Whoever fights sees them from below: a rail before their edge would hide them.</summary>
    [Fact]
    public void The_belts_of_Hotworks_are_seen_to_run()
    {
        const int Belt = 10;                            // as in surface.glsl
        // A hit closer to the point than this is the belt's own surface and does not count as
        // hiding it.
        const float Near = 0.01f;
        Arena place = ArenaReader.Load(ContentFolder.Shipped, "iron_factory");
        Vector3 eye = Viewpoint.Fight.View(16 / 9f).Eye;
        (Vertex A, Vertex B, Vertex C)[] faces = [.. place.Behind.SelectMany(mesh =>
            mesh.Indices.Chunk(3).Select(face => (mesh.Vertices[face[0]], mesh.Vertices[face[1]], mesh.Vertices[face[2]])))];
        // Keeps the belt faces that are turned towards the eye, and takes the middle of each as
        // the point to be seen.
        Vector3[] middles = [.. faces.Where(face => face.A.Pattern == Belt && Vector3.Dot(face.A.Normal, eye - face.A.Pos) > 0)
            .Select(face => (face.A.Pos + face.B.Pos + face.C.Pos) / 3)];
        // One visible middle is enough. Faces with Bone 0 are the ones tested as obstacles.
        Assert.Contains(middles, middle => !faces.Any(face => face.A.Bone == 0 && Hides(face.A.Pos, face.B.Pos, face.C.Pos, middle)));

        // Intersects the line from the point to the eye with a triangle. u and v say where in the
        // triangle it is hit, and both must be at least 0 with a sum of at most 1. The last term
        // is the distance from the point to the hit. If the line runs parallel to the face, size
        // is 0 and the infinities or NaN that follow fail the comparisons, so nothing is hidden.
        bool Hides(Vector3 a, Vector3 b, Vector3 c, Vector3 seen)
        {
            Vector3 way = eye - seen, ab = b - a, ac = c - a, across = Vector3.Cross(way, ac), from = seen - a, along = Vector3.Cross(from, ab);
            float size = Vector3.Dot(ab, across), u = Vector3.Dot(from, across) / size, v = Vector3.Dot(way, along) / size;
            return u >= 0 && v >= 0 && u + v <= 1 && Vector3.Dot(ac, along) / size * way.Length() > Near;
        }
    }

    /// <summary>
    /// The sheet has two by two pictures: the first change goes half a sheet to the right, the
    /// second starts the next row, and the fourth is back at the beginning.
    /// </summary>
    [Theory]
    [InlineData(1, 0.5f, 0)]
    [InlineData(2, 0, 0.5f)]
    [InlineData(4, 0, 0)]
    public void A_sheet_shows_its_pictures_row_by_row(int changes, float x, float y)
    {
        uvScroll sheet = new Node("screen").Add<uvScroll>();
        // Allows 61 steps for each change and one more, so two changes take 123 steps.
        Run(61 * changes + 1);
        Assert.Equal(new Vector2(x, y), sheet.Cell);
    }

    /// <summary>
    /// A clock that stands still until a test sets Now, the time since midnight of a fixed day.
    /// </summary>
    sealed class Wall : TimeProvider
    {
        public TimeSpan Now;

        /// <summary>
        /// With UTC as the local zone, the hour a test sets is the hour the game sees, whatever the
        /// zone of the machine.
        /// </summary>
        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

        public override DateTimeOffset GetUtcNow() => new DateTimeOffset(2030, 5, 1, 0, 0, 0, TimeSpan.Zero) + Now;
    }
}
