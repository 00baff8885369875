using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Game;

/// <summary>Shows a fight in its arena: passes each event of the rules on to the part of the display that it concerns.</summary>
public sealed class RingView : FightView
{
    readonly TagTeamController _fight;
    readonly BlowWords _words;
    readonly FirstFight? _lessons = FirstFight.InScene;         // only in the first fight

    public RingView(TagTeamController fight)
    {
        _fight = fight;
        Screens.Begin(fight);
        _words = Screens.Node.Add(new BlowWords(fight, Arrows));
        foreach (AnimationController robot in fight.Robots)
            Equip(robot);
        Hud.Begin(fight);
        FilmFighters();
        Cut();
    }

    public IngameNotificationController Banners { get; } = Content.MakePart("screens/parts/UI Root").Find<IngameNotificationController>("IngameNotification");
    public InGameController Screens { get; } = Node.Named("ingame_menu")!.Own<InGameController>();

    /// <summary>Null in a scene without one.</summary>
    public GameCamera? Camera { get; } = GameCamera.InScene;

    HUDScreen Hud => Screens.m_objHUDScreen;
    QTEManager Arrows => Screens.Arrows;


    // what the fight tells

    public override void Hear(RingEvent news)
    {
        AnimationController robot = (news.IsPlayers ? _fight.Players : _fight.Opponents).Fighter;
        switch (news.At)
        {
            case RingMoment.Landed or RingMoment.Missed:
                Judge(robot, news.Outcome);
                if (news.Move.IsSpecial())
                    BeginSpecial(robot, news.Move);
                break;
            case RingMoment.Asked:
                BeginQuickTime(robot);
                break;
            case RingMoment.Swiped or RingMoment.QuickTime:
                EndQuickTime(robot);
                break;
            case RingMoment.Buffed:
                ShowBuff(_fight.Buffs.Own!, robot);
                break;
            case RingMoment.KnockedOut when !robot.Rival.Team.HasReserve && robot.Rival.Phase != RobotPhase.Falling:
                AnnounceKnockOut(robot.Rival);          // by a special: that has no slow fall
                break;
            case RingMoment.End when _fight.Report.End == FightEnd.TimeUp:
                Screens.MatchTimeUp();
                break;
            case RingMoment.End when _fight.Report.End is FightEnd.Won or FightEnd.Lost:
                Camera?.Node.Get<LastFall>()?.Unmute();
                Sounds.Play("crowd_roar");
                MenuSounds.Play(eSoundName.X5_sfx_game_end_slam);
                break;
        }
    }

    public override void Follow(AnimationController robot)
    {
        if (robot.prevState.IsSpecial())
            EndSpecial(robot);
        else if (robot.prevState.IsSpecialReaction())
            robot.robotConfiguration.DisableShield();

        if (robot.state == GetIn)
            FilmFighters();
        else if (robot.state == Win)
            Celebrate(robot);
        else if (robot.Phase == RobotPhase.Falling)
            ShowFall(robot);
        else if (HasWords && robot.state is LP4 or HP3 && robot.IsPlayers && robot.Rival.IsAlive)       // not for kicking a rival who is down for good
            Arrows.PlaySucessTextAnimation(robot.state);

        if (robot.IsPlayers)
            _lessons?.Follow(robot.prevState, robot.state);
    }

    public override void AskAgain()
    {
        Arrows.ShowAgain();
        _lessons?.ExplainArrow();
    }

    public override void Miss()
    {
        if (HasWords)
            Arrows.PlayLp4MissAnimation();
    }

    public override void ShowNumber(AnimationController robot, Damage damage) => robot.Node.Own<DamageNumbers>().Show(damage);
    public override void Cut() => Camera?.Snap();
    public override void ShowResult() => Screens.ShowWinScreen();


    // robots

    /// <summary>Adds to a robot what the display needs.</summary>
    void Equip(AnimationController robot)
    {
        robot.Node.Add(new AnimationEvents(robot, this));
        robot.Node.Add(new Lamps(robot));
        robot.Node.Add(new DamageNumbers(robot));
        ePassiveSkills synergy = robot.IsPlayers ? _fight.Chosen.Players.Synergy : _fight.Chosen.Rivals.Synergy;
        if (synergy != ePassiveSkills.None)
            robot.robotConfiguration.EnableSynergyVFX();
        RingSounds.Prepare(robot.Card);
    }

    void FilmFighters()
    {
        Camera?.Robot1 = _fight.Players.Fighter.Node;
        Camera?.Robot2 = _fight.Opponents.Fighter.Node;
    }

    void ShowBuff(Buff buff, AnimationController robot)
    {
        MenuSounds.Play(eSoundName.X5_sfx_card_active);
        BuffEffects.Show(buff.Info.m_eBuffType, robot, buff.Info.m_fActiveTime);
        if (buff.Info.m_eBuffType == eBuffs.DIMINISHER)
            Hud.Rival.Health.FlashLoss();
        else if (buff.Info.m_eBuffType == eBuffs.THUG_WAYS)
            Hud.Stolen.Fly();
    }


    // quick-time events

    void BeginQuickTime(AnimationController robot)
    {
        _words.End();       // the arrow comes where they stand
        Arrows.ShowQTE(_fight.QuickTime.CurrentKey);
        if (!robot.state.IsSpecial())
            return;

        robot.MySpecialCamera.CameraSpeed = robot.CurrentAnimSpeed;
        RingSounds.PlaySlowMotion(robot);
        Arrows.OpenBar();
        if (robot.IsPlayers && robot.Rival.ShareOfSpecial < 1)
            robot.Rival.robotConfiguration.EnableShield();
    }

    void EndQuickTime(AnimationController robot)
    {
        Arrows.HideQTE();
        if (!robot.state.IsSpecial())
            return;

        robot.MySpecialCamera.CameraSpeed = robot.CurrentAnimSpeed;
        RingSounds.PlaySpecial(robot);
        Arrows.CloseBar();
    }


    // blows, specials and falls

    /// <summary>In the first fight, only the lessons have words.</summary>
    bool HasWords => !_fight.Chosen.IsFirstLesson;

    void Judge(AnimationController attacker, BlowOutcome outcome)
    {
        if (attacker.IsPlayers && outcome is not (BlowOutcome.Landed or BlowOutcome.Interrupts))
            Arrows.HideWords();
        if (HasWords)
            _words.Judge(attacker, outcome);
    }

    void BeginSpecial(AnimationController robot, eCharacterState special)
    {
        floatingText.ClearAll();
        robot.MySpecialCamera.Film(special);
        robot.MySpecialCamera.CameraSpeed = robot.DefaultAnimSpeed;
        string title = Texts.Of($"{robot.Card.m_strRobotName}_{special.Word()}_title");
        Announce(robot, title, Texts.Say($"sp_no_active_text|{special.SpecialIndex() + 1}"));
    }

    void EndSpecial(AnimationController robot)
    {
        robot.MySpecialCamera.HandBack();
        Cut();          // both robots are back in the middle of the ring
        Banners.EndSpecial();
        floatingText.ClearAll();
    }

    /// <summary>A robot without health falls. The clip of FallDown announces that itself, by an event at the right moment.</summary>
    void ShowFall(AnimationController robot)
    {
        if (robot.state != FallDown)
            AnnounceKnockOut(robot);
        if (!robot.Team.HasReserve && Camera != null)
            LastFall.Begin(robot, Camera, Banners);
    }

    internal void AnnounceKnockOut(AnimationController robot) => Announce(robot, Texts.Of("Knockout_text"), isLast: !robot.Team.HasReserve);

    void Announce(AnimationController robot, string text, string? special = null, bool isLast = false)
    {
        _words.End();       // what was said before, such as "Hit now!", is no longer true
        Banners.Show(robot.IsPlayers, text, special, isLast);
    }

    void Celebrate(AnimationController winner)
    {
        Banners.EndLastCall();
        winner.MySpecialCamera.Film(Win);
    }
}
