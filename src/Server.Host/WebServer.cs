using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Protocol;

namespace Server.Host;

/// <summary>Serves a <see cref="GameServer"/> by Kestrel. It logs no requests: their headers hold tokens.</summary>
public static class WebServer
{
    /// <param name="address">With the port 0 a free one is taken; <c>Urls</c> of the result says which.</param>
    /// <param name="resources">A folder of bundles, which anybody may read below "/resources", whole or in ranges.</param>
    public static async Task<WebApplication> Start(GameServer server, string address, string? resources = null)
    {
        // The empty builder reads no settings file or variable: nothing but the address decides where it listens.
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder
            .WebHost.UseKestrelCore()
            .ConfigureKestrel(kestrel =>
            {
                kestrel.AddServerHeader = false;
                kestrel.Limits.MaxRequestBodySize = BodyCodec.MaxBytes;
                kestrel.Limits.MaxConcurrentConnections = 1000;
            });
        var app = builder.Build();
        app.Urls.Add(address);
        if (resources is not null)
            app.Map("/resources", files => files.UseStaticFiles(
                    new StaticFileOptions
                    {
                        FileProvider = new ResourceFiles(Path.GetFullPath(resources)),
                        ServeUnknownFileTypes = true,
                        DefaultContentType = "application/octet-stream",
                        OnPrepareResponse = static file => file.Context.Response.Headers.CacheControl = "no-cache",
                    }
                ));
        app.Run(http => Answer(server, http));
        await app.StartAsync();
        return app;
    }

    private static async Task Answer(GameServer server, HttpContext http)
    {
        var request = http.Request;
        var response = http.Response;
        var body = new MemoryStream();
        await request.Body.CopyToAsync(body, http.RequestAborted);

        var reply = server.Handle(
            new(
                request.Method,
                $"{request.Scheme}://{request.Host}",
                request.Path.Value ?? "",
                name => request.Headers[name],
                body.ToArray()
            )
        );

        response.StatusCode = reply.Status;
        response.ContentType = reply.ContentType;
        response.ContentLength = reply.Body.Length;
        foreach (var (name, value) in reply.Headers)
            response.Headers[name] = value;
        await response.Body.WriteAsync(reply.Body, http.RequestAborted);
    }
}
