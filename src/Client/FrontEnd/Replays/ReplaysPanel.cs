/*
 * Keeps the list of recorded matches in step with the files in the replay folder. performIndexing
 * reads them all when the panel is about to be shown and again when the game regains focus, then
 * hands the sorted entries to the view's list. Deleting goes through TryDelete, which removes the
 * file first and the entry after it, and the callers then refresh the list and report the outcome.
 */
using Zendria.Core.Customization;
using Zendria.Core.Simulation.Replays;
using Zendria.Engine.Platform;

namespace Zendria.Client.FrontEnd.Replays;

/// <summary>Matches that were recorded, to be watched again.</summary>
public sealed partial class ReplaysPanel : PushedPanel
{
    private readonly List<ReplayEntry> _replays = [];
    /// <summary>
    /// Starts as true, so that the first frame doesn't repeat the reading that PrepareToShow has
    /// done.
    /// </summary>
    private bool _hadFocus = true;

    public ReplayList guiReplayList => View.List;

    public IReadOnlyList<ReplayEntry> replays => _replays;

    private static DialogManager Dialogs => UIManager.DialogMgr;

    /// <summary>
    /// Looked up anew on each use, which can also create and fill the user's folder.
    /// </summary>
    private string Folder => ReplayFolder.Find(App.Platform.DataFolder);

    private ReplaysView View => field ??= new(this);

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data) => performIndexing();

    public void OnClose() => HandleBack();

    /// <summary>Reads all files anew.</summary>
    public void performIndexing()
    {
        EngineLog.Info("Starting replay file indexing...");
        // Emptied before anything can fail, so after an error the list shows no stale entries.
        _replays.Clear();
        // Each recording makes its own rules the usual ones.
        using var rules = new DefaultRulesScope();
        CustomizationManager.EnsureRegistered();
        if (!Directory.Exists(Folder)) EngineLog.Warning($"Replay folder '{Path.GetFileName(Folder)}' doesn't exist.");
        try
        {
            var files = Directory.GetFiles(Folder, ReplayFolder.Files);
            EngineLog.Info($"Found {files.Length} replay files.");
            // TryRead gives null for unusable files and OfType drops those. The rest are sorted by
            // their start, earliest first.
            _replays.AddRange(files.Select(TryRead).OfType<ReplayEntry>().Order());
            EngineLog.Info($"Parsed {_replays.Count} replays.");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            EngineLog.Exception(failure);
            Tell("REPLAYS_ERROR_ENUMERATING");
        }
        guiReplayList.Set(_replays);
    }

    /// <summary>
    /// Entries are compared by file name, because a new reading creates new objects for the same
    /// files. One that is no longer listed is passed over without a message.
    /// </summary>
    public void NotifyDelete(ReplayEntry entry)
    {
        // The folder may have been read anew since he was asked.
        if (_replays.Find(other => other.FileName == entry.FileName) is not { } listed) return;
        var isDeleted = TryDelete(listed);
        if (isDeleted) guiReplayList.Set(_replays);
        Tell(isDeleted ? "REPLAYS_SINGLE_DELETED" : "REPLAYS_SINGLE_ERROR");
    }

    /// <summary>New recordings go there. Whoever can't be shown it is told where it is.</summary>
    public void OnOpenFolder()
    {
        // The folder may be the relative one beside the game, so it is made a full path that also
        // makes sense in the message.
        var folder = Path.GetFullPath(Folder);
        if (!PlatformServices.OpenFolder(folder)) Dialogs.ShowMessageBox(folder);
    }

    public void OnDeleteAll()
    {
        if (_replays.Count == 0) Tell("REPLAYS_NONE_TO_DELETE");
        else Dialogs.Ask(LocMan.Get("REPLAYS_DELETE_ALL_CONFIRM"), () => Dialogs.Ask(LocMan.Get("REPLAYS_DELETE_ALL_CONFIRM_2"), DeleteAll));
    }

    protected override void InternalAwake() => View.Frame.Back.Clicked += OnClose;

    protected override void OnFrame()
    {
        // He was told to put new ones into the folder, and comes back from there.
        if (App.HasFocus && !_hadFocus) performIndexing();
        _hadFocus = App.HasFocus;
    }

    private static void Tell(string key) => Dialogs.ShowMessageBox(LocMan.Get(key));

    // Whatever lies in the folder, the others are listed.
    private static ReplayEntry? TryRead(string file)
    {
        try
        {
            var replay = new ReplayDecoder(file);
            return replay.Valid ? new ReplayEntry(file, replay) : null;
        }
        catch (Exception failure)
        {
            EngineLog.Error($"Error loading replay file '{file}' : {failure.Message}\n{failure.StackTrace}");
            return null;
        }
    }

    private void DeleteAll()
    {
        // Goes through a copy, because TryDelete takes entries out of the list during the loop.
        // Those that couldn't be deleted remain, and the message depends on whether there are any.
        foreach (var entry in _replays.ToArray()) TryDelete(entry);
        guiReplayList.Set(_replays);
        Tell(_replays.Count == 0 ? "REPLAYS_DELETED" : "REPLAYS_ERROR_DELETING");
    }

    private bool TryDelete(ReplayEntry entry)
    {
        try
        {
            // A file that is already gone raises no error here, so its entry still leaves the
            // list.
            File.Delete(entry.FileName);
            return _replays.Remove(entry);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            EngineLog.Exception(failure);
            return false;
        }
    }
}
