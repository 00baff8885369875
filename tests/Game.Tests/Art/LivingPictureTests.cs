using System.Numerics;
using Clankdown.Art;
using Clankdown.Desktop.Picture;
using Clankdown.Tools;

namespace Clankdown.Tests;

/// <summary>The robots as they are drawn: they follow the rules.</summary>
public sealed class LivingPictureTests : FightTest
{
    const float Sunk = -0.4f;           // metres from the chest to the higher fist of a robot that rests

    readonly SceneParts _scene = new();
    readonly Troupe _troupe;
    readonly Framing _framing = new();
    readonly FightEffects _effects;

    public LivingPictureTests()
    {
        ContentFolder content = ContentFolder.Shipped;
        _effects = new FightEffects(EffectBook.Of(content));
        _troupe = new Troupe(content, new LruCache<Robot>(8, Cast.Robot, _ => { }), _effects);
    }

    [Fact]
    public void Robot_cache_keeps_the_fighters_and_drops_the_oldest_others()
    {
        List<Robot> left = [];
        LruCache<Robot> robots = new(3, Cast.Robot, left.Add);
        Troupe troupe = new(ContentFolder.Shipped, robots, new FightEffects(EffectBook.Of(ContentFolder.Shipped)));
        Fight("bubbles", "kawaii");
        foreach (string other in (string[])["hanzo", "tyrant", "skarnveld"])
            AwaitWorkers(() =>
            {
                _scene.Read(App.Top);
                troupe.Follow(_scene, 1 / 60f);
                return troupe.IsComplete && robots.Take(other) != null;
            });

        Assert.Equal([Cast.Robot("hanzo"), Cast.Robot("tyrant")], left);
    }

    [Theory]
    [InlineData("bubbles", "kawaii")]
    [InlineData("hanzo", "tyrant")]
    public void A_blow_is_seen_to_land_when_the_rules_say_so(string player, string rival)
    {
        Fight(player, rival);
        Show();
        Tap();
        Until(() => Rival.state == eCharacterState.LP1Reaction);
        Fighter attacker = _troupe.Fighters[0], victim = _troupe.Fighters[1];
        Assert.Equal("lp1", attacker.Movement.Name);
        Assert.True(attacker.Miss < 0.1f, $"{attacker.Miss:0.00} m beside its mark");
        Assert.EndsWith("reaction", victim.Movement.Name, StringComparison.Ordinal);
        Assert.Equal(Vector3.Distance(Player.Node.World, Rival.Node.World), Vector3.Distance(attacker.Post.Place, victim.Post.Place), 1f);      // large bodies stand farther apart

        Vector3 chest = victim.Joint(Rig.Chest);
        Run(2);
        Assert.True(Vector3.Distance(chest, victim.Joint(Rig.Chest)) < 0.001f, "The struck one slides away from the fist while the picture stands.");
    }

    [Theory]
    [InlineData("skarnveld", "uhuru")]
    [InlineData("tyrant", "siegelord")]
    public void A_blow_is_stopped_by_the_arm_that_guards_and_not_by_the_air(string player, string rival)
    {
        StrikeGuard(player, rival, eCharacterState.HP3);
        Fighter guard = _troupe.Fighters[1];
        float gap = Enumerable.Range(0, 2).Min(side => Vector3.Distance(guard.Joint(Rig.Forearm(side)), _troupe.Fighters[0].StrikePoint));
        Assert.True(gap < 0.25f, $"The blow ends {gap:0.00} m from the elbow.");
    }

    [Theory]
    [InlineData("dreadbot", "duhh", eCharacterState.HP2)]           // a blade that comes up fast
    [InlineData("stronghold", "cryobot", eCharacterState.LP2)]      // between broad shoulders
    public void A_blow_stays_on_the_guard_that_it_hits(string player, string rival, eCharacterState blow)
    {
        StrikeGuard(player, rival, blow);
        Assert.InRange(_troupe.Fighters[0].Miss, 0, 0.12f);
    }

    /// <summary>Whoever has guarded a blow has to decide: strike back, or go on guarding?</summary>
    [Theory]
    [InlineData("bubbles", 1)]
    [InlineData("bubbles", 2)]
    [InlineData("tyrant", 1)]
    [InlineData("tyrant", 2)]
    public void A_raised_fist_tells_that_a_combo_goes_on_and_sunken_ones_that_it_is_over(string rival, int blows)
    {
        const int Decides = 18;         // steps
        GuardRivalsCombo(rival, blows);
        Run(Decides);
        float fist = RivalsHigherFist();
        Assert.True(blows > 1 ? fist > 0 : fist < Sunk, $"The higher fist is {fist:0.00} m above the chest.");
    }

    [Fact]
    public void A_number_reads_from_left_to_right_on_both_sides_of_the_ring()
    {
        Fight("derbygirl", "derbygirl");
        Show();
        Run(1);
        Assert.All(_troupe.Fighters, fighter => Assert.All(fighter.Robot.Marks, mark =>
        {
            Matrix4x4 place = fighter.World[mark.Bone];
            Vector3 right = Vector3.TransformNormal(Vector3.UnitX, place), up = Vector3.TransformNormal(Vector3.UnitY, place),
                towards = Vector3.TransformNormal(Vector3.UnitZ, fighter.World[mark.Parent]);
            Assert.True(Vector3.Dot(Vector3.Cross(right, up), towards) > 0);
        }));
    }

    [Theory]
    [InlineData(60)]
    [InlineData(10)]                // a slow machine
    public void A_robot_that_falls_stays_in_the_picture(int picturesPerSecond)
    {
        const float Wide = 16 / 9f;
        Fight("khan", "tyrant");
        Show();
        Rival.Node.World += Vector3.UnitX;              // a heavy blow sends it so far
        Rival.SetState(eCharacterState.FallBackReaction, 0);
        Run(60);
        for (int i = 0; i < 60; i++)
            _framing.Follow(Viewpoint.Fight, Wide, _troupe.Fighters, isFights: true, hasDisplay: true, 1f / picturesPerSecond);
        View seen = _framing.Move(Viewpoint.Fight).View(Wide);
        Assert.All(_troupe.Fighters, fighter => Assert.All(Enumerable.Range(0, Rig.Count), bone => Assert.InRange(seen.OnScreen(fighter.Joint(bone)).X, 0, 1)));
        Assert.False(Viewpoint.Fight.View(Wide).Shows(_troupe.Fighters[1].Joint(Rig.Head)), "The fight's own camera would do.");
    }

    [Fact]
    public void Dents_stripes_and_paint_tell_health_rank_and_side()
    {
        Fight("bubbles", "bubbles");
        Player.m_objHealthSystem.CurrentHealth = Player.m_objHealthSystem.MaxHealth / 4;
        Rival.robotConfiguration.m_objRobotInfo.RobotRank = eRobotRanks.Elite5;
        Show();
        Run(60);
        (Looks own, Looks rivals) = (_troupe.Fighters[0].Looks, _troupe.Fighters[1].Looks);
        Assert.Equal((0.75f, 0f, 0f), (own.Damage, own.Rank, own.Hue));
        Assert.Equal((0f, 1f, true), (rivals.Damage, rivals.Rank, rivals.Hue > 0));
    }

    [Theory]
    [InlineData("bubbles kawaii", true)]
    [InlineData("bubbles", false)]          // the last one stays where it lies
    public void A_cable_holds_a_beaten_robot_before_the_next_one_takes_its_place(string rivals, bool isDragged)
    {
        Fight("bubbles", rivals);
        Show();
        AnimationController beaten = Rival;
        beaten.m_objHealthSystem.CurrentHealth = 5;
        Player.SetState(eCharacterState.HP3, 0);
        Until(() => beaten.state == eCharacterState.FallBackReaction);
        Assert.False(IsCableSeen());

        bool isHeld = false;
        for (; beaten.state == eCharacterState.FallBackReaction; Run(1))
            isHeld = IsCableSeen();
        Assert.Equal(isDragged, isHeld);
    }

    [Fact]
    public void The_picture_glides_when_both_are_put_back_from_the_border()
    {
        const float Wide = 16 / 9f, Step = 1 / 60f;
        Vector3 back = new(-1.5f, 0, 0);
        Viewpoint before = Viewpoint.Fight, after = before with { Eye = before.Eye + back, Target = before.Target + back };
        Fight("khan", "tyrant");
        Show();
        _framing.Follow(before, Wide, _troupe.Fighters, isFights: true, hasDisplay: true, Step);
        float place = _framing.Move(before).Eye.X;
        _framing.Follow(after, Wide, _troupe.Fighters, isFights: true, hasDisplay: true, Step);
        Assert.Equal(place, _framing.Move(after).Eye.X, 0.1f);
    }

    [Theory]
    [InlineData("duhh", -1)]
    [InlineData("tyrant", 1)]
    public void A_close_view_in_a_special_goes_to_the_face_of_a_small_or_large_rival_but_not_from_its_feet(string rival, int way)
    {
        Fight("tyrant", rival);
        Show();
        Player.SetState(eCharacterState.SP3, 0);
        Run(2);
        Fighter special = _troupe.Fighters[0];
        Assert.Equal(way, MathF.Sign(Higher(up: 1.6f)));
        Assert.Equal(0, Higher(up: 0.4f));

        float Higher(float up)
        {
            Viewpoint close = new(special.InScene(1.9f, up, 1), special.InScene(0, up, 1), 30);
            _framing.Follow(close, 16 / 9f, _troupe.Fighters, isFights: false, hasDisplay: true, 1 / 60f);
            return _framing.Move(close).Eye.Y - close.Eye.Y;
        }
    }

    [Fact]
    public void A_shot_that_goes_along_with_a_head_ends_where_the_head_does()
    {
        Fight("dreadbot", "duhh");
        Show();
        Player.specialMeter.FillToMax();
        Player.Special.Try(eCharacterState.SP2); // "and the fourth?": the rival looks for it, left and right
        Fighter special = _troupe.Fighters[0];
        Until(() => Shot().On is { IsRivals: true });
        var (since, subject) = Shot();
        Vector3 face = Spot.On(special.Rival!, subject!.Bone).Now, eye = Film(), way = default, went = default;
        for (; Shot().Since == since; Run(1))
            (way, went) = (Spot.On(special.Rival!, subject.Bone).Now - face, Film() - eye);
        Assert.True(way.Length() > 0.15f, $"The face has moved {way.Length():0.00} m only: this proves nothing.");
        Assert.InRange(Vector3.Distance(way, went), 0, way.Length() / 2);      // it is a little late

        (float Since, Subject? On) Shot() => special.Movement.Flight?.Shot(special.Frame) ?? default;

        Vector3 Film()
        {
            Viewpoint close = new(special.InScene(1.8f, 1.6f, 1), special.InScene(0, 1.6f, 1), 40);
            _framing.Follow(close, 16 / 9f, _troupe.Fighters, isFights: false, hasDisplay: true, 1 / 60f);
            return _framing.Move(close).Eye;
        }
    }

    [Fact]
    public void The_largest_robot_takes_its_arms_from_before_its_face_while_a_special_films_it()
    {
        Fight("khan", "mrsmashy");
        Show();
        Player.specialMeter.FillToMax();
        Player.Special.Try(eCharacterState.SP2);
        Fighter special = _troupe.Fighters[0], rival = _troupe.Fighters[1];
        Until(() => special.Movement.Name == "sp2" && special.Frame >= 40);     // still on its guard
        Vector3 lens = special.Filmed(Viewpoint.Fight).Eye, sight = Vector3.Normalize(rival.Joint(Rig.Head) - lens);
        for (int side = 0; side < 2; side++)
            for (float at = 0; at <= 1; at += 0.25f)
            {
                Vector3 arm = Vector3.Lerp(rival.Joint(Rig.Forearm(side)), rival.Joint(Rig.Hand(side)), at) - lens;
                float off = Vector3.Cross(arm, sight).Length();
                Assert.True(off > 0.2f, $"{off:0.00} m from the line between face and camera");
            }
    }

    [Fact]
    public void The_green_floor_goes_with_the_robot_that_stands_on_it()
    {
        Fight("khan", "bubbles");
        Show();
        NewAIController mind = Rival.m_objAIComponent = new(Rival, new NewAISettings { IdleSeconds = (60, 60) });
        mind.Plan();
        Until(() => mind.Intent == RivalIntent.Rests);
        Run(30);
        Assert.NotEqual(0, CountQuads());
        Rival.IsShown = false;
        Run(1);
        Assert.Equal(0, CountQuads());

        int CountQuads()
        {
            Quads seen = new();
            seen.Begin(Viewpoint.Fight.View(16 / 9f));
            _effects.Step(0.1f);
            _effects.Write(seen, [], halos: false);
            return seen.Count;
        }
    }

    protected override void Watch()
    {
        _scene.Read(App.Top);
        _troupe.Follow(_scene, 1 / 60f);
    }

    bool IsCableSeen()
    {
        Quads seen = new();
        seen.Begin(Viewpoint.Fight.View(16 / 9f));
        _effects.Write(seen, [], halos: false);
        return seen.Vertices.Take(seen.Count * 4).Any(corner => (QuadKind)corner.Kind == QuadKind.Rod);
    }

    void GuardRivalsCombo(string rival, int blows)
    {
        Fight("khan", rival);
        Show();
        Hands = new(Keys: [FightKeys.Guard]);
        NewAIController mind = Rival.m_objAIComponent = new(Rival, NewAISettings.Load(Fights.Chosen!.Mind));
        mind.Combo = Enumerable.Range(0, blows).Select(blow => eCharacterState.HP1 + blow).ToArray();
        Until(() => Player.state == eCharacterState.UpperBlockReaction);
    }

    /// <summary>Metres above its chest.</summary>
    float RivalsHigherFist()
    {
        Fighter seen = _troupe.Fighters[1];
        return Enumerable.Range(0, 2).Max(side => seen.Joint(Rig.Hand(side)).Y) - seen.Joint(Rig.Chest).Y;
    }

    void StrikeGuard(string player, string rival, eCharacterState blow)
    {
        Fight(player, rival);
        Show();
        Rival.SetState(eCharacterState.UpperBlock, 0);
        Run(20);
        Player.SetState(blow, 0);
        Until(() => Rival.state == eCharacterState.UpperBlockReaction);
        Run(2);
    }

    void Show() => AwaitWorkers(() =>
    {
        _scene.Read(App.Top);
        _troupe.Follow(_scene, 0);
        return _troupe.IsComplete;
    });
}
