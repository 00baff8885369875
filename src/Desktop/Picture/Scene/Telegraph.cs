using System.Numerics;
using Clankdown.Art;
using Clankdown.Engine;
using Clankdown.Rules;

namespace Clankdown.Desktop.Picture;

/// <summary>
/// Telegraphs what a rival is up to: when it is about to strike, and when it can be struck. This is shown before the rules begin the next
/// clip, as they wait for the end of a blow's clip. In a combo, the next blow winds up as soon as the last one has landed. After the last
/// blow, the fists sink at once.
/// </summary>
sealed class Telegraph(Puppet puppet, Moves moves)
{
    const string Stands = "stance", Gathers = "gather", Rests = "rest";         // the rules do not know the last two
    const float StartsToMove = 0.1f, CalmsDown = 0.16f;     // seconds of a transition
    const float WindsUp = 0.45f;        // the transition into a blow, as a share of the time until it lands
    const float Rebounds = 1;           // frames that a blow is shown after its hit-stop
    const float Sunk = 8;               // the frame of a rest at which the fists are down

    Movement? _nextBlow;                // of the combo, before the rules begin it

    /// <summary>Whether it has wound up for a blow that the rules have not begun.</summary>
    public bool IsAhead => _nextBlow != null;

    /// <summary>The second of the blow's clip up to which it was shown before the rules began it.</summary>
    public float WoundUp { get; private set; }

    /// <summary>Whether the player should strike. The fists sink a moment later.</summary>
    public bool IsOpen => puppet.Model.Node.Get<AnimationController>() is { m_objAIComponent.Intent: RivalIntent.Rests, Fight.Chosen.IsFirstLesson: false };

    /// <summary>The rival's AI; null for a robot of the player.</summary>
    NewAIController? Mind => puppet.Model.Node.Get<AnimationController>()?.m_objAIComponent;

    Fighter Fighter => puppet.Fighter;

    public static float SecondsToWindUp(Movement blow) => blow.Strikes[0].Frame / Movement.FramesPerSecond * WindsUp;

    /// <summary>Called when the rules begin a movement. Returns whether it is shown already.</summary>
    public bool HasShown(Movement begun)
    {
        bool isNextBlow = begun == _nextBlow;
        _nextBlow = null;
        if (!isNextBlow)
            WoundUp = 0;
        bool rests = begun.Name == Stands;
        return isNextBlow || rests && Fighter.Movement.Name == Rests;
    }

    /// <summary>Shows what will come after the movement that the rules have begun.</summary>
    public void ShowNext(Movement? begun, ClipRun? run)
    {
        if (Mind is not { } mind)
            return;

        bool isFree = Fighter.Movement.Name is Stands or Gathers or Rests;
        bool hasStruck = run != null && HasStruck(begun, run.Time);
        if (!isFree && !hasStruck)
            return;

        switch (mind.Intent)
        {
            case RivalIntent.StrikesOn when hasStruck:
                WindUp(moves[mind.NextBlow.Word()]);
                break;
            case RivalIntent.DrawsBack:
                Show(Gathers, StartsToMove);
                break;
            case RivalIntent.Rests:
                Rest();
                break;
            default:
                if (isFree)
                    Show(Stands, CalmsDown);
                break;
        }
    }

    /// <summary>Whether a blow has landed, and was shown for long enough.</summary>
    bool HasStruck(Movement? blow, float time)
    {
        if (blow is not { IsScene: false, Strikes: [.., var last] })
            return false;

        float shownUntil = last.Frame + last.StopFrames + Rebounds;
        return time * Movement.FramesPerSecond > shownUntil && IsBack(blow, time);
    }

    /// <summary>Whether the robot is upright and faces its rival again after a blow. Otherwise the blow's clip has to go on until it does.</summary>
    bool IsBack(Movement blow, float time)
    {
        const float Twisted = 90;       // degrees
        Vector3 way = blow.Turn(Rig.Pelvis, time) - moves[Stands].Turn(Rig.Pelvis, 0);
        way -= 360 * Vector3.Round(way / 360);
        return blow.Hips(time).Lie <= 0 && way.Length() < Twisted;
    }

    void Show(string intent, float blend)
    {
        _nextBlow = null;
        if (Fighter.Movement.Name != intent)
            Fighter.Play(moves[intent], blend);
    }

    /// <summary>Repeats the clip for as long as the robot rests.</summary>
    void Rest()
    {
        _nextBlow = null;
        if (Fighter.Movement.Name != Rests || Fighter.IsAtEnd)
            Fighter.Play(moves[Rests], CalmsDown, Fighter.Movement.Name == Stands ? 0 : Sunk / Movement.FramesPerSecond);
    }

    /// <summary>Winds up for the next blow, and waits there for the rules.</summary>
    void WindUp(Movement next)
    {
        if (_nextBlow == next)
            return;

        (_nextBlow, WoundUp) = (next, SecondsToWindUp(next));
        Fighter.Play(next, CalmsDown, WoundUp);
    }
}
