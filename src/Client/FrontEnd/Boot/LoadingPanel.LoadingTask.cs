using System.Collections;

namespace Zendria.Client.FrontEnd.Boot;

public sealed partial class LoadingPanel
{
    /// <summary>A step of the loading pass.</summary>
    /// <param name="name">For the log.</param>
    /// <param name="weight">Its share of the progress bar.</param>
    public abstract class LoadingTask(string name, float weight)
    {
        public string Name { get; } = name;

        public float Weight { get; } = weight;

        public bool IsDone { get; private set; }

        protected bool abortSignal { get; private set; }

        public IEnumerator Execute()
        {
            if (IsDone) yield break;
            var work = InternalExecute();
            while (work.MoveNext()) yield return work.Current;
            IsDone = true;
        }

        /// <summary>The task ends as soon as it looks up from its work.</summary>
        public void Abort() => abortSignal = true;

        protected abstract IEnumerator InternalExecute();
    }
}
