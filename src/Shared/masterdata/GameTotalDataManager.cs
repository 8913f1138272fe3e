using System.Collections;

namespace Zel;

/// <summary>
/// Knows every table and keeps them up to date. Its runs are routines that handle one table a frame; only one may go on at a time.
/// </summary>
public class GameTotalDataManager(IReadOnlyList<IManagerBase> totalList)
{
    public static GameTotalDataManager Instance => field ??= new GameTotalDataManager(DataDefine.AllManager);

    /// <summary>The region whose texts and places the game shows.</summary>
    public static Region Region => Region.JP;

    public bool IsLoading { get; private set; }
    public bool IsSaving { get; private set; }
    public bool IsSetuping { get; private set; }

    /// <summary>Whether the last set-up run left a table as it was because its new text was faulty.</summary>
    public bool IsSetupFailed { get; private set; }

    /// <summary>Takes every table from its file; texts come from what ships with the game when theirs is missing.</summary>
    public IEnumerator LoadAll()
    {
        PreCheckAll();
        IsLoading = true;
        return Run(() => IsLoading = false, manager =>
        {
            if (DataDefine.IsUseLocal || (!manager.Load() && manager is TextDataManager)) manager.LocalSetup();
        });
    }

    /// <summary>Writes every table to its file.</summary>
    public IEnumerator SaveAll()
    {
        PreCheckAll();
        IsSaving = true;
        return Run(() => IsSaving = false, manager => manager.Save());
    }

    /// <summary>Builds anew every table whose version changed, and keeps it in its file.</summary>
    public IEnumerator SetupAll(IReadOnlyDictionary<string, int> versions, IReadOnlyDictionary<string, string> datas)
    {
        PreCheckAll();
        IsSetuping = true;
        IsSetupFailed = false;
        return Setup(versions, datas);
    }

    /// <summary>Whether the server holds another version of any table.</summary>
    public bool CheckUpdateAll(IReadOnlyDictionary<string, int> versions) => !DataDefine.IsUseLocal &&
        totalList.Any(manager => !versions.TryGetValue(manager.DatabaseName, out var newest) || newest != manager.MasterVersion);

    private void PreCheckAll()
    {
        if (IsLoading || IsSaving || IsSetuping) throw new InvalidOperationException("PreProcessAll fail is already in progress");
    }

    private IEnumerator Run(Action end, Action<IManagerBase> step)
    {
        try
        {
            foreach (var manager in totalList)
            {
                step(manager);
                yield return null;
            }
        }
        finally
        {
            end();
        }
    }

    private IEnumerator Setup(IReadOnlyDictionary<string, int> versions, IReadOnlyDictionary<string, string> datas)
    {
        try
        {
            var isChanged = false;
            foreach (var manager in totalList)
            {
                yield return null;
                if (!versions.TryGetValue(manager.DatabaseName, out var version) ||
                    !datas.TryGetValue(manager.DatabaseName, out var text))
                {
                    Debug.LogError("Database Setup not found database=" + manager.DatabaseName);
                }
                else if (version != manager.MasterVersion)
                {
                    isChanged = true;
                    if (manager.Setup(text, version)) manager.Save();
                    else IsSetupFailed = true;
                }
            }
            if (isChanged) RepeatAfterSetups();
            if (IsSetupFailed) Debug.LogError("Database SetupAll fail");
            yield return null;
        }
        finally
        {
            IsSetuping = false;
        }
    }

    /// <summary>Rows hold what they took from other tables, which may have changed since.</summary>
    private void RepeatAfterSetups()
    {
        foreach (var manager in totalList) IsSetupFailed |= !manager.RepeatAfterSetup();
    }
}
