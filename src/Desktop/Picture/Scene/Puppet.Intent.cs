using System.Numerics;
using Clankdown.Art;
using Clankdown.Rules;

namespace Clankdown.Desktop.Picture;

/// <content>
/// Telegraphs what a rival is up to: when it is about to strike, and when it can be struck. The picture is ahead of the rules, which change nothing before a blow's
/// clip is over: while a combo goes on, its next blow winds up as soon as the last one has landed, and behind the last one the fists sink at once.
/// </content>
sealed partial class Puppet
{
    const string StepsUp = "dashforward", Stands = "stance", Gathers = "gather", Rests = "rest";         // the last two are for the eyes only
    const float Rebounds = 1;           // frames after a hit-stop in which the blow is still seen
    const float Sunk = 8;               // the frame of a rest at which the fists are down

    Movement? _begun;                   // by the rules
    Movement? _nextBlow;               // the next blow of the combo, before the rules begin it
    float _woundUp;                     // the second of it at which it waits

    /// <summary>Whether the blow that the rules have begun has landed, and was seen to.</summary>
    bool HasStruck => _run is { } run && _begun is { IsScene: false, Strikes: [.., var last] }
        && run.Time * Movement.FramesPerSecond > last.Frame + last.StopFrames + Rebounds && IsBack(_begun, run.Time);

    /// <summary>Whether its fists are down, and the player should strike. The first lessons ask for other things.</summary>
    public bool IsOpen => Fighter.Movement.Name == Rests && !Globals.m_IsFirstFight;

    void ShowIntent()
    {
        bool isFree = Fighter.Movement.Name is Stands or Gathers or Rests;
        if (Model.Node.Get<NewAIController>() is not { } mind || !isFree && !HasStruck)
            return;

        if (HasStruck && mind.NextBlow is { } blow)
            GoOn(_moves[$"{blow}".ToLowerInvariant()]);
        else if (mind.IsGathering)
            Show(Gathers, StepsIn);
        else if (mind.IsResting || mind.IsSpent)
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

    /// <summary>Breathes for as long as it rests.</summary>
    void Rest()
    {
        _nextBlow = null;
        if (Fighter.Movement.Name != Rests || Fighter.IsAtEnd)
            Fighter.Play(_moves[Rests], CalmsDown, Fighter.Movement.Name == Stands ? 0 : Sunk / Movement.FramesPerSecond);
    }

    /// <summary>Draws back for the next blow, and waits there for the rules.</summary>
    void GoOn(Movement next)
    {
        if (_nextBlow == next)
            return;

        (_nextBlow, _woundUp) = (next, SecondsToWindUp(next));
        Fighter.Play(next, CalmsDown, _woundUp);
    }

    static float SecondsToWindUp(Movement blow) => blow.Strikes[0].Frame / Movement.FramesPerSecond * WindsUp;

    /// <summary>The rules begin a movement. Answers whether the picture was ahead of them.</summary>
    bool IsShown(Movement begun)
    {
        bool isAhead = begun == _nextBlow;
        (_begun, _nextBlow, _woundUp) = (begun, null, isAhead ? _woundUp : 0);
        bool rests = begun.Name == Stands || begun.Name == StepsUp && Model.Node.Get<NewAIController>() is { IsSpent: true };
        return isAhead || rests && Fighter.Movement.Name == Rests;
    }

    /// <summary>Whether a blow has left the robot neither on its hands nor with its back to the rival: from there the clip itself brings it home.</summary>
    bool IsBack(Movement blow, float time)
    {
        const float Twisted = 90;       // degrees
        Vector3 way = blow.Turn(Rig.Pelvis, time) - _moves[Stands].Turn(Rig.Pelvis, 0);
        way -= 360 * Vector3.Round(way / 360);
        return blow.Hips(time).Lie <= 0 && way.Length() < Twisted;
    }
}
