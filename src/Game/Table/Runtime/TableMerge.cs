using System.Reflection;

namespace Quarnel.Generated;

/// <summary>Marks a method that the merge pass calls: once when it is static, else on every row.</summary>
[AttributeUsage(AttributeTargets.Method)]
public abstract class TableMergeAttribute(int priority) : Attribute
{
    /// <summary>The lower ones come first.</summary>
    public int Priority { get; set; } = priority;
}

/// <summary>Completes a table from other tables.</summary>
public sealed class TableInitializerAttribute() : TableMergeAttribute(0);

/// <summary>Checks a table once all are complete.</summary>
public sealed class TableValidatorAttribute() : TableMergeAttribute(0);

/// <summary>One call that the pass will make.</summary>
public readonly record struct TableMergeMethod(object? Instance, MethodInfo MethodInfo, int Priority)
{
    // Not MethodInfo.Invoke: that compiles a piece of code for each method, and the start waits for it.
    public TableLog? Invoke() => MethodInfo.CreateDelegate<Func<TableLog?>>(Instance)();
}

/// <summary>Completes and checks all tables after they were loaded.</summary>
public static class TableMerge
{
    /// <summary>Under this an exception of the pass holds the row that it stumbled over.</summary>
    public const string FailedRow = "row";

    private const BindingFlags AnyMethod =
        BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public static void StartMerge()
    {
        Run<TableInitializerAttribute>();
        Run<TableValidatorAttribute>();
        Log.Info("Table Merge Finished");
    }

    public static void CheckTableLog(TableLog? log)
    {
        switch (log?.Type)
        {
            case null:
                throw new InvalidOperationException("A table's merge method returned no log");
            case TableLog.LogType.Error:
                throw new InvalidDataException(log.Message);
            case TableLog.LogType.Warning:
                Log.Warning(log.Message);
                break;
            case TableLog.LogType.Info:
                Log.Info(log.Message);
                break;
        }
    }

    private static void Run<TMark>() where TMark : TableMergeAttribute
    {
        // All calls are known before the first runs: an initialiser may not change which rows get one.
        var calls = GetTableMergeMethod<TMark>().Concat(GetCommonMergeMethod<TMark>()).OrderBy(call => call.Priority).ToList();
        foreach (var call in calls)
        {
            try
            {
                CheckTableLog(call.Invoke());
            }
            catch (Exception failure)
            {
                failure.Data[FailedRow] ??= call.Instance;
                throw;
            }
        }
    }

    private static IEnumerable<TableMergeMethod> GetTableMergeMethod<TMark>() where TMark : TableMergeAttribute
    {
        foreach (var table in TableList.All)
        {
            if (FindMethod<TMark>(table.Type) is not var (method, priority))
                continue;

            if (method.IsStatic)
            {
                yield return new TableMergeMethod(null, method, priority);
                continue;
            }
            foreach (var row in table.Rows())
                yield return new TableMergeMethod(row, method, priority);
        }
    }

    private static IEnumerable<TableMergeMethod> GetCommonMergeMethod<TMark>() where TMark : TableMergeAttribute
    {
        foreach (var type in TableList.CommonMerges)
        {
            if (FindMethod<TMark>(type) is var (method, priority) && method.IsStatic)
                yield return new TableMergeMethod(null, method, priority);
        }
    }

    private static (MethodInfo Method, int Priority)? FindMethod<TMark>(Type type) where TMark : TableMergeAttribute
    {
        foreach (var method in type.GetMethods(AnyMethod))
        {
            if (method.ReturnType == typeof(TableLog) && method.GetCustomAttribute<TMark>() is { } mark)
                return (method, mark.Priority);
        }
        return null;
    }
}
