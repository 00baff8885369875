using System.Numerics;

namespace Clankdown.Game;

/// <summary>The display of a quick-time event: what to do, the progress, and the result. Its rules are in <see cref="QTEventManager"/>.</summary>
public sealed class QTEManager : Component
{
    const float GrowSeconds = 0.1f, ShrinkSeconds = 0.3f, StaySeconds = 1;
    const float GlowSpeed = 0.5f;                   // of the bar, per second
    const float CloseDelay = 0.02f, PraiseDelay = 0.5f;
    const int Percent = 100;

    TagTeamController _fight = null!;
    string typeText = "";
    bool bStartUpdating, _isTapped;
    int _shownPercent = -1;

    /// <summary>One for each event that can happen, and for the player's defence one of its own.</summary>
    Node Arrows => Node["arrows"];

    Slider Bar => field ??= Node.Find<Slider>("QTEBar");
    Slider Glow => field ??= Bar.Node.Find<Slider>("light");        // follows each input's progress smoothly
    Label ShareText => Node.Find<Label>("QTEText");
    Label LessonText => Node.Find<Label>("FtueInfoText");
    Label MissText => Node.Find<Label>("MissText");
    Label SuccessText => Node.Find<Label>("SucessText");
    TweenScale MissScale => MissText.Node.Own<TweenScale>();
    TweenScale SuccessScale => SuccessText.Node.Own<TweenScale>();

    /// <summary>Kept, because almost every blow cancels it: each time a new delegate would be garbage.</summary>
    Action DelayedPraise => field ??= PlayTextAnimation;

    /// <summary>How much of the running event is done, from 0 to 1; after it, how much was.</summary>
    float Share => _fight.QuickTime.InputPercentage;

    /// <summary>Whether the player guards against a rival's special; otherwise the event is about the player's own attack.</summary>
    bool IsDefence => !_fight.QuickTime.Robot.IsPlayers;

    /// <summary>Shows what to press. Beside the arrow is what the player uses: a key or the mouse.</summary>
    public void ShowQTE(string key)
    {
        Node arrow = Arrows[IsDefence ? $"{key}Defanece" : key];
        bool hasMouse = App.Current.Input.IsByMouse;
        arrow["keys"].On = !hasMouse;
        arrow["mouse"].On = hasMouse;
        arrow.On = true;
    }

    public void HideQTE()
    {
        foreach (Node arrow in Arrows.Children)
            arrow.On = false;
    }

    /// <summary>Makes the arrow jump again: it has to be followed, not tapped.</summary>
    public void ShowAgain()
    {
        foreach (Node arrow in Arrows.Children)
            if (arrow.On)
                arrow.Replay();
    }

    public void PlayLp4MissAnimation() => ShowMiss("combo_missed_text");

    public void PlaySucessTextAnimation(eCharacterState state)
    {
        string? term = state switch
        {
            eCharacterState.HP3 => "Heavy_attack_combo_text",
            eCharacterState.LP4 => "light_attack_combo_text",
            _ => null,
        };
        if (term != null)
            SuccessText.Text = Texts.Of(term);
        After(PraiseDelay, DelayedPraise);
    }

    /// <summary>Hides the words for a good or a missed combo: another word comes, or the praised blow hurt nobody.</summary>
    internal void HideWords()
    {
        Cancel(DelayedPraise);
        MissText.Text = SuccessText.Text = ShareText.Text = "";
    }

    protected override void OnCreate()
    {
        HideQTE();
        Enabled = false;
    }

    protected override void OnStep()
    {
        Bar.Value = Share;
        Glow.Value = Math.Min(Glow.Value + GlowSpeed * Clock.Game.Step, Share);
        if (bStartUpdating && Share > 0)
            ShowProgress((int)(Share * Percent));
    }

    internal void Begin(TagTeamController fight)
    {
        _fight = fight;
        Enabled = true;
    }

    /// <summary>Shows the bar of a special's event, which is still empty.</summary>
    internal void OpenBar()
    {
        bStartUpdating = true;
        _shownPercent = -1;
        _isTapped = _fight.QuickTime.CurrentCode == SwipeDirection.Tap;
        typeText = Texts.Of(IsDefence ? "defence_text" : "damage_text");
        ShareText.Node.Scale = LessonText.Node.Scale = Vector3.Zero;
        ShareText.Text = LessonText.Text = MissText.Text = SuccessText.Text = "";
        float toSide = Math.Abs(ShareText.Node.Position.X);
        ShareText.Node.Position = ShareText.Node.Position with { X = IsDefence ? -toSide : toSide };
        Bar.Bar!.Color = Theme.Current.Color(IsDefence ? "blue" : "amber");
        Bar.Node.ScaleTo(1, GrowSeconds);
        bool isExplained = _fight.Chosen is LessonFight || IsDefence && _fight.Chosen.IsForBeginners;        // rivals use no specials in the tutorial
        if (!isExplained)
            return;

        string deed = Texts.Of(_isTapped ? "tap_rapidly_text" : "swipe_rapidly_text");
        LessonText.Text = IsDefence ? Texts.Say($"ui_guard_now|{deed}") : deed;
        LessonText.Node.ScaleTo(1, GrowSeconds);
    }

    /// <summary>Leaves the result on the screen for a moment.</summary>
    internal void CloseBar() => After(CloseDelay, closePercentaheText);

    void closePercentaheText()
    {
        bStartUpdating = false;
        Close(Bar.Node, Share > 0 ? StaySeconds : 0);
        if (Share > 0)
            Close(ShareText.Node, StaySeconds);
        else if (!IsDefence)
            ShowMiss(_isTapped ? "special_too_slow_text" : "combo_missed_text");
        if (LessonText.Text != "")
            Close(LessonText.Node);
    }

    /// <summary>The player's own special counts from 100 to 200 per cent, the guard against a rival's from 0 to 50.</summary>
    void ShowProgress(int percent)
    {
        if (percent == _shownPercent)
            return;

        if (IsDefence)
            _fight.Players.Fighter.robotConfiguration.EnableShield();
        if (percent > _shownPercent)
            RingSounds.PlayCharge((float)percent / Percent);
        _shownPercent = percent;
        int value = IsDefence ? percent / 2 : Percent + percent;
        ShareText.Text = Texts.Say($"ui_event_share|{value}|{typeText}");
        ShareText.Node.ScaleTo(1, GrowSeconds);
    }

    /// <summary>Shrinks the text or the bar away, from its full size even if it was still growing.</summary>
    static void Close(Node shown, float after = 0)
    {
        shown.Scale = Vector3.One;
        shown.ScaleTo(0, ShrinkSeconds, after);
    }

    void ShowMiss(string term)
    {
        HideWords();
        MissText.Text = Texts.Of(term);
        Pop(MissScale);
        RingSounds.PlayMiss();
    }

    void PlayTextAnimation() => Pop(SuccessScale);

    static void Pop(TweenScale word)
    {
        floatingText.End(BlowWords.Style);
        word.Curve = Jump;
        word.Replay();
    }

    /// <summary>Its size over time: pops up, overshoots a little, stays for a while, and disappears.</summary>
    static float Jump(float time)
    {
        const float Up = 0.12f, Settled = 0.2f, Down = 0.85f, Over = 1.25f;
        return time switch
        {
            < Up => time / Up * Over,
            < Settled => float.Lerp(Over, 1, (time - Up) / (Settled - Up)),
            < Down => 1,
            _ => (1 - time) / (1 - Down),
        };
    }
}
