/*
 * Checks that events named in older clips still work on a robot in a fight: effects at a part of
 * the body, blows, weapons and animated effects. Begin starts the fight and adds OlderClipEvents
 * to the player's node; only then can Raise or Show send it an event. The results are read from
 * nodes in the scene and from the player's AnimationEvents.
 */
using System.Numerics;
using Clankdown.Art;
using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class OlderClipEventTests : ArenaTest
{
    [Fact]
    public void Every_older_name_leads_to_an_effect()
    {
        EffectBook book = EffectBook.Of(ContentFolder.Shipped);
        // The first name of the enum is left out, as it stands for no effect to look up.
        IEnumerable<string> effects = Enum.GetNames<eVFXNames>()[1..].Select(OlderEffects.FileOf);
        // Some effects exist only by grade and rank, so the name is also tried with one such
        // ending.
        Assert.All(effects, effect => Assert.True(book.Has(effect) || book.Has(effect + "_gold_5"), effect));
    }

    /// <summary>Before the body as the camera sees it, at a part of it, hanging on it, or on the floor below.</summary>
    [Theory]
    [InlineData("Jackhammer_sp3_1", "RightHand", "before")]
    [InlineData("Explode_5", "Head", "at")]
    [InlineData("Hazmat_sp1", "LeftHand", "at")]
    [InlineData("Heart", "Head", "at")]
    [InlineData("Zerog_fire", "LeftHand", "at")]
    [InlineData("HeavyAttack1", "Head", "before")]
    [InlineData("FallEffect1", "LeftFoot", "floor")]
    [InlineData("Hazmat_sp1", "No_Part", "nowhere")]
    [InlineData("Depthcharge_sp2", "No_Part", "robot")]
    [InlineData("Depthcharge_sp2", "MiddleBody", "before")]
    [InlineData("Vantrix_sp", "Head", "nowhere")]
    public void An_effect_has_its_place(string handler, string part, string place)
    {
        Begin();
        Node shown = Show(handler, part);

        AnimationEvents events = Player.m_animEvent;
        Vector3 body = events.GetSpartEffectPos(Enum.Parse<SparkingPartReactant>(part)), eye = events.gc!.Node.World;
        // "before" lies four fifths of the way from the camera to the part: with the camera at 10
        // and the part at 0, the effect stands at 2. "floor" keeps the part's place but takes a
        // fixed height of 0.1. "nowhere" leaves the node at the origin.
        Assert.Equal(place switch
        {
            "before" => eye + (body - eye) * 0.8f,
            "at" => body,
            "floor" => body with { Y = 0.1f },
            "robot" => Player.Node.World,
            _ => Vector3.Zero,
        }, shown.World, Near);
    }

    [Fact]
    public void A_blow_names_the_effect_that_its_rival_shows()
    {
        Begin();
        Raise("TriggerSuperHeavyAttack1", "RightKnee");
        AnimationEvents events = Player.m_animEvent;
        // The knee is called "R Calf" here, after the name of the effect, while the field below
        // keeps the older name of the part.
        Assert.Equal("superheavyattack_GRADE_RANK R Calf", events.BlowsEffect);
        Assert.Equal((eVFXNames.m_superHeavyAttack1, "RightKnee"), (events.m_eVFXNames, events.m_BodyPartToShowVfx));
    }

    [Fact]
    public void A_weapon_is_shown_and_hidden_at_its_place()
    {
        Begin();
        // Hangs under the right hand and starts hidden, so that showing it is a change that can be
        // seen.
        Node weapon = new("Robot R Hand Weapon Dummy", Player.robotConfiguration.R_Hand) { On = false };
        Raise("ShowWeapon", "R_Hand");
        Assert.True(weapon.On);
        Raise("HideWeapon", "R_Hand");
        Assert.False(weapon.On);

        ExpectedErrors.Add("is no place for a weapon");
        Raise("ShowWeapon", "Elbow");
        // An unknown place is reported and nothing else happens: the weapon hidden above stays
        // hidden.
        Assert.False(weapon.On);
    }

    [Fact]
    public void An_animated_effect_has_nothing_to_slow_without_a_clip()
    {
        OlderClipEvents events = Begin();
        events.TriggerAnimatedVFX("cake");
        Assert.False(events.m_bIsANimatedVFXPlaying);
        // With no clip playing, both calls must pass without an error.
        events.ChangeVFXClipSpeed(0.2f);
        events.ResetVFXClipSpeed();
        // The effect is the newest child of the top node and stands where the robot stands.
        Assert.Equal(Player.Node.World, App.Top.Children[^1].World, Near);
    }

    OlderClipEvents Begin()
    {
        // The fight comes first, as the player's node belongs to it.
        Fight();
        return Player.Node.Add<OlderClipEvents>();
    }
}
