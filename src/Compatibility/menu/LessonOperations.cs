namespace Clankdown.Compatibility;

/// <summary>Older operations on the lessons.</summary>
public static class LessonOperations
{
    extension(FtueIngame it)
    {
        /// <summary>Called when a text that ends a task has gone.</summary>
        public void PlayReversedFinished()
        {
            it.m_TaskMsg.Node.Get<TweenScale>()?.Finished = null;
            FtueController.Instance.ProcessCheckPoint();
        }
    }
}
