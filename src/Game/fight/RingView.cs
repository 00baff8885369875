namespace Clankdown.Game;

/// <summary>Shows a fight in its arena: passes each event of the rules on to the part of the display that it concerns.</summary>
public sealed class RingView : FightView
{
    TagTeamController _fight = null!;
    BlowWords _words = null!;
    FirstFight? _lessons;               // only in the first fight

    public InGameController Screens { get; private set; } = null!;
    public IngameNotificationController Banners { get; private set; } = null!;

    /// <summary>Null before the first two robots stand in the ring.</summary>
    public HUDScreen? Hud { get; private set; }

    /// <summary>Null in a scene without one.</summary>
    public GameCamera? Camera { get; private set; }

    QTEManager Arrows => Screens.Arrows;

    public override void Begin(TagTeamController fight)
    {
        _fight = fight;
        Banners = Content.MakePart("screens/parts/UI Root").Find<IngameNotificationController>("IngameNotification");
        Screens = Node.Named("ingame_menu")!.Own<InGameController>();
        Screens.Begin(fight);
        _words = new(fight, Arrows);
        _lessons = FirstFight.InScene;
        Camera = GameCamera.InScene;
        floatingText.ClearAll();
    }

    public override void Add(AnimationController robot)
    {
        AnimationEvents display = robot.Node.Add<AnimationEvents>();
        robot.Node.Add<Lamps>();
        robot.Node.Add<DamageNumbers>();
        display.FilmedBy = SpecialCamera.Make(robot);
        ePassiveSkills synergy = robot.IsPlayers ? _fight.Chosen.PlayersSynergy : _fight.Chosen.RivalsSynergy;
        if (synergy != ePassiveSkills.None)
            robot.robotConfiguration.EnableSynergyVFX();
        RingSounds.Prepare(robot.Card);
    }

    public override void Enter(AnimationController player, AnimationController opponent)
    {
        Camera?.Robot1 = player.Node;
        Camera?.Robot2 = opponent.Node;
        if (Hud != null)
            return;

        Hud = Screens.m_objHUDScreen;
        Hud.Begin(_fight);
    }

    public override void Follow(AnimationController robot)
    {
        if (robot.IsPlayers)
            _lessons?.Follow(robot.prevState, robot.state);
    }

    public override void Cut() => Camera?.Snap();

    public override void Use(Buff buff, AnimationController robot)
    {
        MenuSounds.Play(eSoundName.X5_sfx_card_active);
        BuffEffects.Show(buff.m_eBuffType, robot, buff.m_fActiveTime);
        if (buff.m_eBuffType == eBuffs.DIMINISHER)
            Hud?.Rival.Health.FlashLoss();
        else if (buff.m_eBuffType == eBuffs.THUG_WAYS)
            Hud?.Stolen.Fly();
    }

    public override void BeginSpecial(AnimationController robot, eCharacterState special)
    {
        Clear();
        robot.MySpecialCamera.Film(special);
        robot.MySpecialCamera.CameraSpeed = robot.DefaultAnimSpeed;
    }

    public override void EndSpecial(AnimationController robot)
    {
        robot.MySpecialCamera.HandBack();
        Banners.EndSpecial();
        Clear();
    }

    public override void Shield(AnimationController robot, bool isUp)
    {
        if (isUp)
            robot.robotConfiguration.EnableShield();
        else
            robot.robotConfiguration.DisableShield();
    }

    public override void AskFor(AnimationController robot, string key)
    {
        _words.End();       // the arrow comes where they stand
        Arrows.ShowQTE(key);
        if (!robot.state.IsSpecial())
            return;

        robot.MySpecialCamera.CameraSpeed = robot.CurrentAnimSpeed;
        RingSounds.PlaySlowMotion(robot);
        Arrows.OpenBar();
    }

    public override void StopAsking(AnimationController robot)
    {
        Arrows.HideQTE();
        if (!robot.state.IsSpecial())
            return;

        robot.MySpecialCamera.CameraSpeed = robot.CurrentAnimSpeed;
        RingSounds.PlaySpecial(robot);
        Arrows.CloseBar();
    }

    public override void AskAgain()
    {
        Arrows.ShowAgain();
        _lessons?.ExplainArrow();
    }

    public override void Announce(AnimationController robot, string text, string? special, bool isLast)
    {
        _words.End();       // what was said before, such as "Hit now!", is no longer true
        Banners.Show(robot.IsPlayers, text, special, isLast);
    }

    public override void LastFall(AnimationController robot) => Game.LastFall.Begin(robot, Banners);
    public override void TimeUp() => Screens.MatchTimeUp();

    public override void Decide()
    {
        Camera?.Node.Get<LastFall>()?.Unmute();
        Sounds.Play("crowd_roar");
        MenuSounds.Play(eSoundName.X5_sfx_game_end_slam);
    }

    public override void Celebrate(AnimationController winner)
    {
        Banners.EndLastCall();
        winner.MySpecialCamera.Film(eCharacterState.Win);
    }

    public override void ShowResult() => Screens.ShowWinScreen();

    public override void Clear() => floatingText.ClearAll();

    public override void ShowNumber(RobotHealthSystem health, Damage damage) => health.Robot.Node.Own<DamageNumbers>().Show(damage);


    // words for blows and combos

    bool HasWords => _fight.Terms.HasComments;

    public override void Judge(AnimationController attacker, BlowOutcome outcome)
    {
        if (attacker.IsPlayers && outcome is not (BlowOutcome.Landed or BlowOutcome.Interrupts))
            Arrows.HideWords();
        if (HasWords)
            _words.Judge(attacker, outcome);
    }

    public override void Open(AnimationController rival)
    {
        if (HasWords)
            _words.Open(rival);
    }

    public override void Miss()
    {
        if (HasWords)
            Arrows.PlayLp4MissAnimation();
    }

    public override void Praise(eCharacterState blow)
    {
        if (HasWords)
            Arrows.PlaySucessTextAnimation(blow);
    }
}
