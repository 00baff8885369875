using System.Numerics;
using Clankdown.Art;
using Clankdown.Rules;

namespace Clankdown.Desktop.Picture;

/// <content>
/// Telegraphs what a rival is up to: when it is about to strike, and when it can be struck. This is shown before the rules begin the next movement, as they wait for
/// the end of a blow's clip. In a combo, the next blow winds up as soon as the last one has landed. After the last blow, the fists sink at once.
/// </content>
sealed partial class Puppet
{
    const string StepsUp = "dashforward", Stands = "stance", Gathers = "gather", Rests = "rest";         // the rules do not know the last two
    const float Rebounds = 1;           // frames that a blow is shown after its hit-stop
    const float Sunk = 8;               // the frame of a rest at which the fists are down

    Movement? _begun;                   // the movement that the rules are in
    Movement? _nextBlow;                // the next blow of the combo, before the rules begin it
    float _woundUp;                     // the second of its clip at which it waits

    /// <summary>Whether the blow that the rules have begun has landed, and was shown for long enough.</summary>
    bool HasStruck => _run is { } run && _begun is { IsScene: false, Strikes: [.., var last] }
        && run.Time * Movement.FramesPerSecond > last.Frame + last.StopFrames + Rebounds && IsBack(_begun, run.Time);

    /// <summary>Whether the player should strike. Its fists sink a moment later.</summary>
    public bool IsOpen => !ChosenFight.Now.IsFirst && Model.Node.Get<NewAIController>() is { IsResting: true };

    void ShowIntent()
    {
        bool isFree = Fighter.Movement.Name is Stands or Gathers or Rests;
        if (Model.Node.Get<NewAIController>() is not { } mind || !isFree && !HasStruck)
            return;

        if (HasStruck && mind.NextBlow is { } blow)
            WindUp(_moves[$"{blow}".ToLowerInvariant()]);
        else if (mind.IsGathering)
            Show(Gathers, StepsIn);
        else if (mind.IsResting)
            Rest();
        else if (isFree)
            Show(Stands, CalmsDown);
    }

    void Show(string intent, float blend)
    {
        _nextBlow = null;
        if (Fighter.Movement.Name != intent)
            Fighter.Play(_moves[intent], blend);
    }

    /// <summary>Repeats the clip for as long as the robot rests.</summary>
    void Rest()
    {
        _nextBlow = null;
        if (Fighter.Movement.Name != Rests || Fighter.IsAtEnd)
            Fighter.Play(_moves[Rests], CalmsDown, Fighter.Movement.Name == Stands ? 0 : Sunk / Movement.FramesPerSecond);
    }

    /// <summary>Winds up for the next blow, and waits there for the rules.</summary>
    void WindUp(Movement next)
    {
        if (_nextBlow == next)
            return;

        (_nextBlow, _woundUp) = (next, SecondsToWindUp(next));
        Fighter.Play(next, CalmsDown, _woundUp);
    }

    static float SecondsToWindUp(Movement blow) => blow.Strikes[0].Frame / Movement.FramesPerSecond * WindsUp;

    /// <summary>Called when the rules begin a movement. Returns whether it is shown already.</summary>
    bool IsShown(Movement begun)
    {
        bool isAhead = begun == _nextBlow;
        _begun = begun;
        _nextBlow = null;
        if (!isAhead)
            _woundUp = 0;
        bool rests = begun.Name == Stands || begun.Name == StepsUp && Model.Node.Get<NewAIController>() is { IsSpent: true };
        return isAhead || rests && Fighter.Movement.Name == Rests;
    }

    /// <summary>Whether the robot is upright and faces its rival again after a blow. Otherwise the blow's clip has to go on until it does.</summary>
    bool IsBack(Movement blow, float time)
    {
        const float Twisted = 90;       // degrees
        Vector3 way = blow.Turn(Rig.Pelvis, time) - _moves[Stands].Turn(Rig.Pelvis, 0);
        way -= 360 * Vector3.Round(way / 360);
        return blow.Hips(time).Lie <= 0 && way.Length() < Twisted;
    }
}
