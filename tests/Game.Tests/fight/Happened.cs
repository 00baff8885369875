namespace Clankdown.Tests;

/// <summary>Writes into the record of a fight what has not really happened. The first robots of both teams are in the ring.</summary>
static class Happened
{
    extension(FightAnalysisData fight)
    {
        public RingEvent ByPlayer(RingMoment at, eCharacterState move = default, eCharacterState reaction = default) => new(at, fight.Player, fight.Rival, move, reaction);
        public RingEvent ByRival(RingMoment at, eCharacterState move = default, eCharacterState reaction = default) => new(at, fight.Rival, fight.Player, move, reaction);
        public void Add(int times, RingEvent news) => fight.Events.AddRange(Enumerable.Repeat(news, times));

        RobotFightAnalysis Player => fight.Players.FirstOrDefault() ?? new(new(eRobotCardName.bubbles), RobotType.PLAYER, 0);
        RobotFightAnalysis Rival => fight.Opponents.FirstOrDefault() ?? new(new(eRobotCardName.duhh), RobotType.OPPONENT, 0);
    }
}
