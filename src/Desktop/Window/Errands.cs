using System.Collections.Concurrent;

namespace Quarnel.Desktop;

/// <summary>
/// Jobs for another core, one after the other and always on the same thread. Each thread keeps the memory that it has once needed,
/// so on the thread pool a dozen would each keep room for the largest picture.
/// </summary>
internal sealed class Errands : TaskScheduler
{
    private readonly BlockingCollection<Task> _waiting = [];

    public Errands(string name) => new Thread(Work) { IsBackground = true, Name = name }.Start();

    public Task<T> Run<T>(Func<T> job) => Task.Factory.StartNew(job, CancellationToken.None, TaskCreationOptions.None, this);

    protected override void QueueTask(Task task) => _waiting.Add(task);

    protected override bool TryExecuteTaskInline(Task task, bool taskWasPreviouslyQueued) => false;

    protected override IEnumerable<Task> GetScheduledTasks() => _waiting;

    private void Work()
    {
        foreach (var task in _waiting.GetConsumingEnumerable())
            TryExecuteTask(task);
    }
}
