/*
 * Turns each HTTP request into a page, a file or JSON. Serve reads the form, then answers under
 * the world's lock; the first Answer picks a page or a service by path, and the second runs the
 * service, saves the storage and shapes the result. A service reports failure by throwing, which
 * undoes its changes and becomes an error reply. Callers that are not the game get no further than
 * the pages.
 */
using System.Text.Json;
using Microsoft.AspNetCore.Http;
using Server.Game;

namespace Server.Web;

/// <summary>Routes HTTP requests to the services.</summary>
sealed class WebServices
{
    readonly World world;
    readonly Dictionary<string, Func<Form, object?>> services;

    /// <summary>What the game opens in the system's browser.</summary>
    readonly Dictionary<string, Func<Form, Page?>> pages;

    public WebServices(World world, Accounts accounts, ContentFiles content, string dataFolder)
    {
        this.world = world;
        var login = new LoginService(world, accounts);
        var publisher = new PublisherService(accounts);
        var gate = new GateService(world, accounts);
        var update = new UpdateService(content);
        pages = new()
        {
            ["/login"] = login.Page,
            ["/ucenter/user/reset_password.html"] = _ => Page.Password,
            ["/ucenter/user/license.html"] = _ => Page.License,
            ["/user/my.html"] = form => Page.Account(form.Json("data")?["username"].Text() ?? ""),
        };
        // A longer path finds its service by its first segment. A picture's name may hold only
        // letters, digits and hyphens, so it cannot lead to another folder.
        services = new()
        {
            ["/login"] = login.Answer,
            ["/ucenter/user/login_with_visitor"] = publisher.Visitor,
            ["/ucenter/user/login_with_username"] = publisher.Login,
            ["/ucenter/user/register_with_username"] = publisher.Register,
            ["/gate"] = gate.List,
            ["/mark"] = gate.Mark,
            ["/config"] = _ => new { Code = 0, Data = new { IgnoreScript = false } },
            ["/device"] = _ => new { code = 0 },
            ["/update"] = update.Check,
            ["/patch"] = update.Download,
            ["/notice"] = new NoticeService().Changes,
            ["/picture"] = form => form.Rest.All(letter => char.IsAsciiLetterOrDigit(letter) || letter == '-')
                ? content.Read($"sprites/activities/{form.Rest}@1.qoi")
                : null,
            ["/order"] = new OrderService(world).States,
            ["/hotfix"] = new HotfixService(content, Path.Combine(dataFolder, "Hotfix")).Changes,
        };
    }

    /// <param name="isGame">Others, such as a browser, get only the pages.</param>
    public async Task Serve(HttpContext context, bool isGame)
    {
        var path = context.Request.Path.Value ?? "";
        // Read before the lock, since nothing can be awaited inside one.
        var form = new Form(context, context.Request.HasFormContentType ? await context.Request.ReadFormAsync() : null);
        byte[] answer;
        // Requests change the world one at a time. The reply is written after the lock, so a slow
        // client does not hold up the others.
        lock (world.Lock)
            answer = Answer(context.Response, path, form, isGame);
        await context.Response.Body.WriteAsync(answer);
    }

    byte[] Answer(HttpResponse response, string path, Form form, bool isGame)
    {
        // Pages come first because "/login" is in both tables: a null page passes the request on
        // to the service.
        if (pages.GetValueOrDefault(path)?.Invoke(form) is { } page)
        {
            response.ContentType = "text/html; charset=utf-8";
            return page.Html;
        }
        if (!isGame)
        {
            response.StatusCode = StatusCodes.Status403Forbidden;
            return [];
        }
        // "/patch/NickName" is not a key, so it is cut at the second slash, index 6, to "/patch".
        // Without a second slash the cut is empty and finds nothing; Math.Min keeps the start in
        // range for an empty path.
        if (services.TryGetValue(path, out var service) || services.TryGetValue(path[..Math.Max(path.IndexOf('/', Math.Min(1, path.Length)), 0)], out service))
            return Answer(response, path, service, form);
        world.Log($"[Server] Nothing answers at {path}");
        response.StatusCode = StatusCodes.Status404NotFound;
        return [];
    }

    byte[] Answer(HttpResponse response, string path, Func<Form, object?> service, Form form)
    {
        object? answer;
        try
        {
            answer = service(form);
            // Saving belongs to the try: if it fails, the client gets an error instead of a
            // success that was not stored.
            world.Storage.Save();
        }
        catch (Exception e)
        {
            world.Storage.Undo();
            world.Log(e is Refusal ? $"[Server] {path}: {e.Message}" : $"[Server] {path}: {e}");
            // A Refusal keeps its own code and text. Other exceptions are logged in full, but the
            // client learns only that the disk is full or that something broke.
            var refusal = e as Refusal ?? new Refusal(Disk.IsFull(e) ? Code.DiskFull : Code.Broken);
            answer = new { code = Convert.ToInt32(refusal.Code), msg = refusal.Info, error = new { type = 1, info = refusal.Info, desc = refusal.Message } };
        }
        // The type of the result decides the reply: null is a 404, bytes are a file, and the rest
        // becomes JSON.
        switch (answer)
        {
            case null:
                response.StatusCode = StatusCodes.Status404NotFound;
                return [];
            case byte[] file:
                response.ContentType = "application/octet-stream";
                return file;
            default:
                response.ContentType = "application/json; charset=utf-8";
                return JsonSerializer.SerializeToUtf8Bytes(answer, Storage.Format);
        }
    }
}
