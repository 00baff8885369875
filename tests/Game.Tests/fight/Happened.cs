namespace Clankdown.Tests;

/// <summary>Writes into the record of a fight what has not really happened. The first robots of both teams are in the ring.</summary>
static class Happened
{
    extension(FightAnalysisData fight)
    {
        public RingEvent ByPlayer(RingMoment at, eCharacterState move = default, eCharacterState reaction = default) =>
            new(at, fight.m_objUserRobotAnalysisData[0], fight.m_objOpponentRobotAnalysisData[0], move, reaction);

        public RingEvent ByRival(RingMoment at, eCharacterState move = default, eCharacterState reaction = default) =>
            new(at, fight.m_objOpponentRobotAnalysisData[0], fight.m_objUserRobotAnalysisData[0], move, reaction);

        public void Add(int times, RingEvent news) => fight.Events.AddRange(Enumerable.Repeat(news, times));
    }
}
