/*
 * Keeps one button per robot for both teams, created on the first InitRobotSwapBtns and refreshed
 * on later calls. A press only asks the TagTeamController for a tag; the buttons move when
 * SwapButton or Swap is called. They change places on the screen but not in their lists, so a list
 * position is always the robot's index. The current indices name the button in the ring and must
 * change together with the exchange.
 */
namespace Clankdown.Game;

/// <content>Both teams as buttons. Pressing one of the player's bench tags it in, at once or at the next possible moment.</content>
public sealed partial class HUDScreen
{
    /// <summary>
    /// Indexed by the number of full meter sections, which must be 0 to 3: two full sections show
    /// as 0.66.
    /// </summary>
    static readonly float[] MeterShares = [0, 0.33f, 0.66f, 1];

    /// <summary>How long the bench is locked after a tag.</summary>
    public float PLAYER_FINAL_SWAP_LOCK_SEC;

    readonly List<TagButton> _playerButtons = [], _opponentButtons = [];
    Node _benchShut = null!;

    public void SetSwapLockTimer(float seconds) => PLAYER_FINAL_SWAP_LOCK_SEC = seconds;

    /// <summary>Sets up the tag buttons, once both teams are ready and again after each tag.</summary>
    public void InitRobotSwapBtns()
    {
        // Creating the buttons a second time would lengthen the lists and break the match between
        // position and robot index.
        bool isFirst = _playerButtons.Count == 0;
        if (isFirst)
            InitBtnHandler();
        if (Teams is not { } teams)
            return;

        currentPlayerIndex = teams.Players.Current;
        (_left.Robot, _right.Robot) = (teams.Players.InRing, teams.Opponents.InRing);
        Fill(_playerButtons, teams.Players.Robots);
        Fill(_opponentButtons, teams.Opponents.Robots);
        // With automatic tags and before the first tag, only the button of the robot in the ring
        // stays enabled.
        if (teams is { Players.Previous: -1, bAutoTagInTagOut: true })
            foreach (TagButton button in _playerButtons)
                button.IsEnabled = button.Index == currentPlayerIndex;
        // Button 0 starts in the ring's place. If robot 0 enters the fight already beaten and
        // robot 1 stands in the ring, their buttons must change places here, because no tag will
        // do it.
        if (isFirst && currentPlayerIndex != 0 && !teams.Players.Robots[0].m_acRobot.IsAlive)
            Swap(RobotType.PLAYER, 0, currentPlayerIndex);

        void Fill(List<TagButton> buttons, List<RobotData> team)
        {
            foreach (TagButton button in buttons)
            {
                // A team of two leaves the button with index 2 hidden, and its picture is never
                // looked up.
                button.Node.On = button.Index < team.Count;
                if (!button.Node.On)
                    continue;

                button.ShowPicture(team[button.Index]);
                if (teams.Players.Previous == -1 && !team[button.Index].m_acRobot.IsAlive)
                    button.MarkDead();
            }
        }
    }

    public void PlayerRobotSwapBtnPressed(Node pressed)
    {
        if (Teams is not { } teams)
            return;
        // During the lessons a tag is possible only in the one about tagging in; any other press
        // just makes the sound.
        if (ThisFight.TeachesMoves && RingLesson.Now != RingLesson.TagIn)
        {
            RingSounds.PlayTag();
            return;
        }

        int index = pressed.Own<Button>().Index;
        // The lesson passes as soon as the request is accepted, even if the tag has to wait. A
        // waiting button flashes until ResetRobotPendingSwapAnimation stops it.
        switch (teams.AskForTag(index))
        {
            case TagTeamController.TagAnswer.BenchIsShut:
                ShowWhyBenchIsShut(teams);
                break;
            case TagTeamController.TagAnswer.Soon:
                RingLesson.Now?.Pass();
                _playerButtons[index].Flash();
                break;
            case TagTeamController.TagAnswer.Now:
                RingLesson.Now?.Pass();
                RingSounds.PlayTag();
                break;
        }
    }

    public void OpponentRobotSwapBtnPressed(Node pressed) { }

    /// <summary>After a tag the two buttons swap places.</summary>
    public void SwapButton(RobotType side, int index)
    {
        if (side == RobotType.PLAYER)
            SwapPlayers(index);
        else if (side == RobotType.OPPONENT)
            SwapOpponents(index);
    }

    /// <summary>The bench can be used again.</summary>
    public void ChangePlayerButtonAlpha()
    {
        // Buttons of beaten robots are left as they are, so they do not become usable again.
        foreach (TagButton button in _playerButtons)
            if (CanFight(RobotType.PLAYER, button.Index))
                (button.IsEnabled, button.IsLocked) = (true, false);
    }

    public void ResetRobotPendingSwapAnimation() => _playerButtons.ForEach(button => button.StopFlashing());

    /// <summary>Shows the regeneration of the robots on the bench.</summary>
    public void UpdateRobotBtnProgressBars(RobotData robot)
    {
        // Every side but PLAYER ends up with the rivals' buttons. The button gets the complement
        // of the health progress: 0.7 is passed on as 0.3.
        List<TagButton> buttons = robot.type == RobotType.PLAYER ? _playerButtons : _opponentButtons;
        if (robot.robotIndex < buttons.Count)
            buttons[robot.robotIndex].ShowCondition(1 - robot.m_acRobot.m_objHealthSystem.GetHealthProgress(),
                MeterShares[robot.m_acRobot.specialMeter.FullSections]);
    }

    /// <summary>
    /// Places the player's buttons without a lock or a change of condition, unlike SwapPlayers. For
    /// the rivals it only ends the skill display.
    /// </summary>
    public void Swap(RobotType side, int previous, int current)
    {
        StopPassiveSkillAnim(side);
        if (side != RobotType.PLAYER)
            return;

        _playerButtons[previous].ExchangeAtOnce(_playerButtons[current]);
        _playerButtons[current].IsOnBench = false;
        currentPlayerIndex = current;
    }

    void InitBtnHandler()
    {
        _benchShut = m_Topleft["bench_shut"];
        _benchShut.On = false;
        for (int i = 0; i < Garage.TeamSize; i++)
        {
            _playerButtons.Add(new TagButton(Node[$"player_{i + 1}_btn"], i, PlayerRobotSwapBtnPressed));
            _opponentButtons.Add(new TagButton(Node[$"opponent_{i + 1}_btn"], i, OpponentRobotSwapBtnPressed));
            if (ThisFight.TeachesMoves && i > 0)
                _playerButtons[i].HideForLesson();
        }
    }

    void SwapPlayers(int index)
    {
        if (_playerButtons.Count == 0)
            return;

        (TagButton fresh, TagButton old) = (_playerButtons[index], _playerButtons[currentPlayerIndex]);
        fresh.ExchangeWith(old);
        // The old button is looked up through this index, so it may change only afterwards;
        // otherwise both names would mean the same button.
        currentPlayerIndex = index;
        (fresh.IsOnBench, old.IsOnBench) = (false, true);
        ShowCondition(RobotType.PLAYER, old);
        // The robot that has just left is locked too if it can still fight. The time comes from
        // SetSwapLockTimer, which therefore has to be called before the tag.
        foreach (TagButton button in _playerButtons)
        {
            if (button == fresh)
                button.IsLocked = false;
            else if (CanFight(RobotType.PLAYER, button.Index))
                button.Lock(PLAYER_FINAL_SWAP_LOCK_SEC);
        }
        if (!CanFight(RobotType.PLAYER, old.Index))
        {
            old.MarkDead();
            Sounds.Play("Attack_Connect", "X5_sfx_tag_out_sound");
        }
    }

    /// <summary>
    /// Rivals get no lock. The strings are cleared from the fresh button because they mark only
    /// robots outside the ring.
    /// </summary>
    void SwapOpponents(int index)
    {
        if (_opponentButtons.Count == 0)
            return;

        (TagButton fresh, TagButton old) = (_opponentButtons[index], _opponentButtons[currentOpponentIndex]);
        fresh.ExchangeWith(old);
        currentOpponentIndex = index;
        fresh.IsOnBench = false;
        old.IsOnBench = true;
        fresh.HasStrings = false;
        ShowCondition(RobotType.OPPONENT, old);
        if (!CanFight(RobotType.OPPONENT, old.Index))
            old.MarkDead();
    }

    /// <summary>Shows the health and the special points of a robot that has just left the ring.</summary>
    void ShowCondition(RobotType side, TagButton button)
    {
        if (Teams?.Team(side).Robots.ElementAtOrDefault(button.Index) is { } robot)
            UpdateRobotBtnProgressBars(robot);
    }

    void ShowWhyBenchIsShut(TagTeamController teams)
    {
        // With automatic tags the wait is what is left of the interval: 10 seconds with 7.4 gone
        // leave 2.6, shown as 3. The text never says less than 1.
        float seconds = teams.bAutoTagInTagOut ? teams.auto_tag_time_sec - teams.temp_tag_sec : teams.Team(RobotType.PLAYER).LockSeconds;
        _benchShut.Own<Label>().Text = string.Format(Texts.Of("bench_shut"), Math.Max(1, MathF.Ceiling(seconds)));
        _benchShut.Replay();
    }

    /// <summary>The upper or the lower robot on the player's bench: with each tag two buttons swap places.</summary>
    TagButton? Waiting(int place)
    {
        // Goes by height on the screen, since tags move the buttons. If heights 100 and 200 come
        // in this order, 100 is upper first and becomes lower when 200 is found. With a single
        // robot waiting, lower stays null and the second key does nothing.
        TagButton? upper = null, lower = null;
        foreach (TagButton button in _playerButtons)
        {
            if (!button.Node.On || button.Index == Teams?.Players.Current)
                continue;

            if (upper == null || button.Node.Position.Y > upper.Node.Position.Y)
            {
                lower = upper;
                upper = button;
            }
            else
            {
                lower = button;
            }
        }
        return place == 0 ? upper : lower;
    }

    /// <summary>
    /// False as well without teams or with an index beyond the team, so callers need no check of
    /// their own.
    /// </summary>
    bool CanFight(RobotType side, int index) => Teams?.Team(side).Robots.ElementAtOrDefault(index) is { IsAlive: true };
}
