using System.Net;
using Microsoft.AspNetCore.Identity;
using Microsoft.Extensions.Options;

namespace BackEnd;

/// <summary>
/// Hashes passwords, which is slow on purpose. It has two threads for that and takes one login an address at a time, so
/// that a crowd at the door keeps nobody else waiting.
/// </summary>
public sealed class Passwords(int rounds)
{
    private readonly SemaphoreSlim _threads = new(2);
    private readonly PasswordHasher<string> _hasher = new(
        Options.Create(new PasswordHasherOptions { IterationCount = rounds }));

    /// <summary>The last login from each address that has one.</summary>
    private readonly Dictionary<IPAddress, Task> _logins = [];

    public Task<string> Hash(string login, string password) => OnOwnThread(() => _hasher.HashPassword(login, password));

    public Task<bool> IsRight(string login, string hash, string password) => OnOwnThread(
        () => _hasher.VerifyHashedPassword(login, hash, password) != PasswordVerificationResult.Failed);

    /// <summary>Goes through a login as soon as all earlier ones from its address have ended.</summary>
    public async Task<T> InLine<T>(IPAddress address, Func<Task<T>> logIn)
    {
        TaskCompletionSource end = new(TaskCreationOptions.RunContinuationsAsynchronously);
        Task? earlier;
        lock (_logins)
        {
            _logins.TryGetValue(address, out earlier);
            _logins[address] = end.Task;
        }

        await (earlier ?? Task.CompletedTask);
        try
        {
            return await logIn();
        }
        finally
        {
            lock (_logins)
            {
                if (_logins[address] == end.Task)
                {
                    _logins.Remove(address);
                }
            }

            end.SetResult();
        }
    }

    private async Task<T> OnOwnThread<T>(Func<T> work)
    {
        await _threads.WaitAsync();
        try
        {
            return await Task.Factory.StartNew(
                work, CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);
        }
        finally
        {
            _threads.Release();
        }
    }
}
